import { appInfo } from '@/core/build'
import { eventBus } from '@/core/eventBus'
import { nativeToast } from '@/core/notices/nativeDialogs'
import { logFailure } from '@/core/notices/tellFailure'
import { getI18n } from '@/core/sharedInstances'
import type { VideoBridge } from '@/plugins/openTokPlugin'
import waiting1 from '../images/pemix-waiting-1.svg?no-inline'
import waiting2 from '../images/pemix-waiting-2.svg?no-inline'
import waiting3 from '../images/pemix-waiting-3.svg?no-inline'
import waiting4 from '../images/pemix-waiting-4.svg?no-inline'
import { getVideoData } from '../videoRequests'
import type { CloseHandshake } from './closeHandshake'
import { showDisconnectReason } from './ending'
import { otEvents } from './nativeEvents'
import { onRequestPermissionResult } from './permissions'
import { reportNative, type Session } from './session'

const waitingImages = [waiting1, waiting2, waiting3, waiting4]

/** Fetches the credentials and hands the session to the phone's video plugin. */
export async function initSession(
  session: Session,
  bridge: VideoBridge,
  handshake: CloseHandshake,
): Promise<void> {
  const otTokens = await getVideoData(session.idApp, session.party).catch(logFailure)
  if (!otTokens) return showDisconnectReason(session)
  if (session.state.isOver) return

  const view = {
    backButton: true,
    closeButton: true,
    audioVideoToggles: true,
    title: otTokens.partnerName,
    backgroundImage: waitingImages[Math.round(3 * Math.random())]!,
  }
  bridge.config(view, () => console.log('The video view is set up'), reportNative('config'))
  session.videoProvider = bridge
  otEvents(session, bridge, handshake)

  // The call covers the notice of a new message, so a toast tells about it. Messages from other people can wait until the
  // session is over, and their names don't belong on the screen during it.
  eventBus.on('newMessage', (sender) => {
    if (session.state.isOver || sender !== otTokens.partnerName) return
    nativeToast.info({
      text: `${getI18n().t('messages.infoNewMessageOnMessages')} ${sender}`,
      hideAfter: 15,
    })
  })

  function connect() {
    // If the session has ended while the phone was asking for the camera, this closes the video view.
    if (session.state.isOver) session.disconnect()
    else bridge.sessionConnect(otTokens!.token, onConnected, onFailure)
  }

  function onConnected() {
    if (appInfo.platform !== 'ios') return
    document.documentElement.style.setProperty('--notch-inset-background-color', '#000')
    session.state.sessionConnected = true
  }

  function onFailure(failure: unknown) {
    if (session.state.isOver) return
    if (failure === 'Permission/s denied.') return onRequestPermissionResult(session, false, false)
    // The error itself isn't logged, because it may contain the credentials.
    console.error('The video session could not be opened')
    showDisconnectReason(session)
  }

  bridge.initSession(otTokens.apiKey, otTokens.sessionId, connect, onFailure)
}
