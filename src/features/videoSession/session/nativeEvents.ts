/*
 * Connects events of the video plugin and the phone to the session's state, the other
 * participant's page and the back end's record. A new stream is subscribed to, and success marks
 * the partner as connected. Handlers wrapped in `untilOver` go quiet once the session is over, but
 * the one for the disconnect event still runs and hands over to `afterDisconnect`.
 */
import { dismissNotices } from '@/core/notices/notify'
import type { VideoBridge } from '@/plugins/openTokPlugin'
import { onCordovaEvent } from '@/plugins/cordova'
import type { CloseHandshake } from './closeHandshake'
import { afterDisconnect, showDisconnectReason } from './ending'
import { awaitPermissions, type Permissions } from './permissions'
import { ignore, reportNative, type Session } from './session'
import { createSignalReceiver } from './signals'
import { toast, videoText } from './tell'

const poorQuality = ['quality', 'VIDEO_REASON_QUALITY', '3']

/**
 * Listens to events of the video plugin and of the phone. It has to run before the call starts, since earlier events
 * are lost.
 */
export function otEvents(session: Session, bridge: VideoBridge, handshake: CloseHandshake): void {
  const { idApp, state } = session
  const permissions: Permissions = {}
  /**
   * The other participant's newest stream. After a lost connection, this person may already be back when the video
   * service reports the end of the old stream and the old connection.
   */
  let partnerStreamId: string | undefined

  // Reads `isOver` at each event, not at registration, so a handler wrapped once stops as soon as
  // the session ends.
  const untilOver =
    <Args extends unknown[]>(handler: (...args: Args) => unknown) =>
    (...args: Args) =>
      void (state.isOver || handler(...args))

  function onBackButton() {
    // The reason must be set before the plugin reports the disconnect. With it, `afterDisconnect`
    // goes back a page; with null it would show an error dialog.
    state.reasonForDisconnecting = 'clientDisconnect'
    session.disconnect()
  }

  const onToggle = (stream: 'audio' | 'video') => (on: boolean) => {
    session.recordStreamEvent({ stream, on })
    session.signal('TRACK_MUTE_CHANGED', { muted: !on, type: stream })
  }

  function onStreamCreated(streamId: string) {
    partnerStreamId = streamId
    bridge.subscribe(streamId, () => (state.partnerConnected = true), reportNative('subscribe'))
  }

  function onStreamDestroyed(streamId: string) {
    // If stream B is created before the end of stream A is reported, A no longer matches, and the
    // partner stays connected.
    if (streamId !== partnerStreamId) return
    partnerStreamId = undefined
    state.partnerConnected = false
  }

  function onSessionDidConnect() {
    state.conferenceJoined = true
    // Notices from the time before the call would stay hidden behind it, and show only when it is over.
    dismissNotices()
    awaitPermissions(session, permissions)
  }

  function onSessionDidDisconnect() {
    // `shellListeners` is a constant declared below, so this handler must not run before
    // `otEvents` has reached its end.
    shellListeners.forEach((stop) => stop())
    afterDisconnect(session)
  }

  function onError(error: string) {
    reportNative('error')(error)
    const isTold = session.sendWebsocketMessage('userDisconnected', {
      id: idApp,
      data: `[message: ${error}]`,
    })
    // `isTold` means only that the socket was open. Without an open socket, the session ends here
    // with a message.
    if (!isTold) showDisconnectReason(session)
  }

  const warn = untilOver((key: string, seconds: number) => {
    toast('notice', key, seconds)
    session.recordStreamEvent({ info: videoText(key) })
  })

  function onVideoDisabled(reason: string | number) {
    // The reason can be a number or a text, and `String` makes 3 and '3' match alike. `warn`
    // records its own text, so the other branch records only the remaining reasons.
    if (poorQuality.includes(String(reason))) warn('onSubscriberVideoDisabled', 20)
    else session.recordStreamEvent({ info: `Video disabled for reason ${reason}` })
  }

  function onConnectionDestroyed() {
    // While a stream is still known, the flag is left to `onStreamDestroyed`.
    if (!partnerStreamId) state.partnerConnected = false
    if (state.reasonForDisconnecting !== 'clientDisconnect')
      toast('notice', session.isProvider ? 'customerDisconnected' : 'specialistLeftConf')
    // Once the statuses are forgotten, a returning partner's `videoProvider` status is answered
    // again.
    session.partnerStatusReceived.clear()
  }

  const onAppState = (isInFront: boolean) => () => {
    // Without a joined call, moves to the background and back are neither recorded nor signalled.
    if (!state.conferenceJoined) return
    session.recordStreamEvent({ stream: 'foreground', on: isInFront })
    if (!isInFront) session.signal('appStateNotice', 'background')
  }

  bridge.onRequestPermissionResult(ignore)
  bridge.onMicrophoneRequestPermissionResult((isGranted) => (permissions.microphone = isGranted))
  bridge.onCameraRequestPermissionResult((isGranted) => (permissions.camera = isGranted))
  bridge.onBackButton(untilOver(onBackButton))
  bridge.onReceivedSignalType(untilOver(createSignalReceiver(session, handshake)))
  bridge.onCloseButton(untilOver(handshake.onCloseButton))
  bridge.onAudioToggle(onToggle('audio'))
  bridge.onVideoToggle(onToggle('video'))
  bridge.onPublisherStreamCreated(() => console.log('The own stream is being sent'))
  bridge.onStreamCreated(untilOver(onStreamCreated))
  bridge.onStreamDestroyed(onStreamDestroyed)
  bridge.onSessionDidConnect(onSessionDidConnect)
  // Not wrapped in `untilOver`: after `finishSession` has set `isOver`, the phone's listeners must
  // still be removed.
  bridge.onSessionDidDisconnect(onSessionDidDisconnect)
  bridge.onError(onError)
  bridge.onSubscriberVideoDisableWarning(() => warn('onSubscriberVideoDisableWarning', 15))
  bridge.onSubscriberVideoDisabled(onVideoDisabled)
  bridge.onReconnecting(() => warn('tryingToReconnect', 10))
  bridge.onConnectionDestroyed(untilOver(onConnectionDestroyed))

  const shellListeners = [
    onCordovaEvent('backbutton', untilOver(onBackButton)),
    onCordovaEvent('pause', onAppState(false)),
    onCordovaEvent('resume', onAppState(true)),
  ]
}
