/*
 * Runs one call by joining three parts: the room carries messages, the links carry sound and
 * pictures, and the view shows them. Messages from the partner arrive at `handlers`, which pass
 * them to the links or the view, or report them to the app as events. `askForDevices` fills the
 * stream `own`, which the view and the outgoing link share. `end` takes everything down, whoever
 * starts it.
 */
import type { VideoViewOptions } from '@/plugins/openTokPlugin'
import { createLinks } from './links'
import { raise } from './raise'
import { enterRoom, type Room, type RoomHandlers, type Send } from './room'
import { drawView } from './view'

const devices = {
  audio: { echoCancellation: true, noiseSuppression: true },
  video: { facingMode: 'user', width: { ideal: 960 } },
}

/** One video session, from asking for the microphone and camera to its end. */
export function createCall(sessionId: string, look: Partial<VideoViewOptions>, onEnd: () => void) {
  const own = new MediaStream()
  // Marks the end of the call for code that is still waiting, and removes the listeners that
  // `connect` adds.
  const lifetime = new AbortController()
  let room: Room | undefined
  let partnerStreamId: string | undefined
  let isDisturbed = false

  // Before `connect` there is no room, so messages are dropped. The camera button already works
  // then.
  const send: Send = (type, data) => room?.send(type, data)
  const tellCamera = () => send('camera', !!own.getVideoTracks()[0]?.enabled)
  const view = drawView(look, { own, onToggle: toggle })
  const links = createLinks({
    send,
    onPartnerStream: view.showPartner,
    // One failed connection is enough to end the call. One that is merely disconnected may
    // recover, so it only counts as a disturbance.
    onChange: (states) => (states.includes('failed') ? end() : setDisturbed(states.includes('disconnected'))),
  })

  const handlers: RoomHandlers = {
    ...links.handlers,
    published(streamId) {
      partnerStreamId = streamId
      raise('StreamCreated', streamId)
    },
    subscribe() {
      // The partner's view takes this camera to be off until told otherwise, so its state is sent
      // along with each offer.
      tellCamera()
      return links.offer(own)
    },
    camera: view.setPartnerCamera,
    signal: (signal) => raise('ReceivedSignalType', ...signal),
    left() {
      links.closeAll()
      view.showPartner(null)
      if (partnerStreamId) raise('StreamDestroyed', partnerStreamId)
      // Once this is cleared, a second `left` doesn't report the stream again, and `subscribe`
      // refuses its id.
      partnerStreamId = undefined
      raise('ConnectionDestroyed')
    },
    event: ([name, ...args]) => raise(name, ...args),
  }

  /** Asks for the microphone or the camera. A missing device counts as refused. */
  async function askFor(kind: keyof typeof devices): Promise<boolean> {
    // Without `mediaDevices`, the whole chain yields undefined, just as a refusal does. Both lead
    // to an empty list and `false`.
    const stream = await navigator.mediaDevices?.getUserMedia({ [kind]: devices[kind] }).catch(() => {})
    const tracks = stream?.getTracks() ?? []
    // The call can end while the browser is still asking. `end` has then stopped only the tracks
    // in `own`, so a late one must be stopped here, or the device would stay on.
    if (lifetime.signal.aborted) {
      tracks.forEach((track) => track.stop())
      throw 'The session has ended.'
    }
    tracks.forEach((track) => own.addTrack(track))
    view.showOwn()
    return tracks.length > 0
  }

  function toggle(track: MediaStreamTrack) {
    track.enabled = !track.enabled
    view.showOwn()
    if (track.kind === 'video') tellCamera()
    raise(track.kind === 'video' ? 'VideoToggle' : 'AudioToggle', track.enabled)
  }

  function setDisturbed(isNow: boolean) {
    // Both the connections and the browser's online state report here. Only a change is passed on,
    // so `Reconnecting` isn't raised twice in a row.
    if (isNow === isDisturbed || lifetime.signal.aborted) return
    isDisturbed = isNow
    raise(isNow ? 'Reconnecting' : 'Reconnected')
  }

  function end() {
    if (lifetime.signal.aborted) return
    // Comes first because the steps below lead back here: closing the socket calls `end` again,
    // and closing a link reports new states. Both then find the call ended and do nothing.
    lifetime.abort()
    own.getTracks().forEach((track) => track.stop())
    room?.leave()
    links.closeAll()
    view.remove()
    onEnd()
  }

  return {
    end,
    async askForDevices() {
      // Asks for one device at a time, so that refusing the camera still leaves a call with sound.
      const hasMicrophone = await askFor('audio')
      raise('MicrophoneRequestPermissionResult', hasMicrophone)
      const hasCamera = await askFor('video')
      raise('CameraRequestPermissionResult', hasCamera)
      if (!hasMicrophone && !hasCamera) throw 'Permission/s denied.'
    },
    async connect(token: string) {
      room = enterRoom(sessionId, token, handlers, end)
      await room.entered
      // `lifetime` serves as the listener's options, of which its `signal` is the one that counts.
      document.addEventListener('offline', () => setDisturbed(true), lifetime)
      document.addEventListener('online', () => setDisturbed(false), lifetime)
      raise('SessionDidConnect')
    },
    publish() {
      send('published', own.id)
      raise('PublisherStreamCreated', own.id)
    },
    subscribe(streamId: string) {
      if (streamId !== partnerStreamId) throw 'There is no such stream.'
      links.subscribe(streamId)
    },
    unsubscribe() {
      links.close('subscriber')
      view.showPartner(null)
    },
    signal: (type: string, text: string) => send('signal', [type, text]),
  }
}

export type Call = ReturnType<typeof createCall>
