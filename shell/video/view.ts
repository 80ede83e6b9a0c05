/*
 * Draws the call over the page and keeps its pictures and buttons in step with the media. The
 * caller reports changes through `showOwn`, `showPartner` and `setPartnerCamera`. Taps go the
 * other way, to `onToggle` or as events to the app. The page stays unusable until `remove` is
 * called.
 */
import type { VideoViewOptions } from '@/plugins/openTokPlugin'
import { draw, element } from '../screen'
import { callButton } from './buttons'
import { raise } from './raise'
import style from './view.css?raw'

interface Devices {
  own: MediaStream
  onToggle(track: MediaStreamTrack): void
}

/** Covers the page with the call: the partner's picture large, the user's own small, and the buttons. */
export function drawView(look: Partial<VideoViewOptions>, { own, onToggle }: Devices) {
  const partner = element('video', { className: 'partner', autoplay: true, playsInline: true })
  // Muted, or users would hear their own voice.
  const self = element('video', { className: 'self', autoplay: true, playsInline: true, muted: true })
  const toggles = (['audio', 'video'] as const).map((kind) => {
    // Looked up each time, because the view is drawn before the browser has granted any track.
    // `showOwn` disables the button while there is none, so a tap always finds one.
    const track = () => own.getTracks().find((candidate) => candidate.kind === kind)
    return { track, button: callButton(kind === 'audio' ? 'microphone' : 'camera', () => onToggle(track()!)) }
  })

  const header = element('header', {}, element('h1', {}, look.title ?? ''))
  const controls = element('nav')
  if (look.backButton) header.prepend(callButton('back', () => raise('BackButton')))
  if (look.audioVideoToggles) controls.append(...toggles.map(({ button }) => button))
  if (look.closeButton) controls.append(callButton('close', () => raise('CloseButton')))
  const waiting = element('img', { src: look.backgroundImage ?? '', alt: '' })
  const view = draw(
    element(
      'section',
      { className: 'call' },
      element('style', {}, style),
      waiting,
      partner,
      self,
      header,
      controls,
    ),
  )
  // As on a phone, the page under the call can't be used until the call ends.
  document.body.inert = true

  let isPartnerCameraOn = false
  // The partner's message about the camera and the first frame arrive in either order, and the
  // picture needs both. If the message is first, `videoWidth` is still 0, and `onresize` shows the
  // picture later.
  const showPicture = () => partner.classList.toggle('shown', isPartnerCameraOn && partner.videoWidth > 0)
  partner.onresize = partner.onemptied = showPicture

  function showOwn() {
    const [camera] = own.getVideoTracks()
    // Set once only. Tracks that join the same stream later appear by themselves.
    if (camera) self.srcObject ??= own
    self.classList.toggle('shown', !!camera?.enabled)
    for (const { track, button } of toggles) {
      button.disabled = !track()
      button.ariaPressed = String(!!track()?.enabled)
    }
  }
  showOwn()

  return {
    showOwn,
    showPartner(stream: MediaStream | null) {
      // The same stream is reported for each of its tracks, and setting it again would restart
      // playback.
      if (partner.srcObject !== stream) partner.srcObject = stream
    },
    setPartnerCamera(isOn: boolean) {
      isPartnerCameraOn = isOn
      showPicture()
    },
    remove() {
      view.remove()
      document.body.inert = false
    },
  }
}
