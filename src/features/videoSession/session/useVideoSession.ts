/*
 * Connects the parts of a video session with each other and with the component that shows it.
 * `onAppJoined` opens the heartbeat socket, which receives `start` as a callback, and loads the
 * times for the clock. A `joinAppointment` message then leads either to `connect`, which sets up
 * the native call, or to `tellRefusal`, which ends in an alert. All these steps share one
 * `session`, whose `state` is handed to the component.
 */
import { onUnmounted } from 'vue'
import { appInfo } from '@/core/build'
import { reportError } from '@/core/monitoring/errorMonitoring'
import { logFailure } from '@/core/notices/tellFailure'
import { getI18n } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { phone } from '@/plugins/device'
import { loadOpenTokPlugin } from '@/plugins/openTokPlugin'
import { onCordovaEvent } from '@/plugins/cordova'
import type { HeartbeatResult } from '@/types/videoSession'
import { joinFailureText } from '../join/joinFailure'
import { getTimes } from '../videoRequests'
import { createCloseHandshake, isAccepted } from './closeHandshake'
import {
  alertAndLeave,
  beginToLeave,
  finishSession,
  networkText,
  redirectToAppointments,
  showDisconnectReason,
} from './ending'
import { initHeartBeatSocket, type MessageHandlers } from './heartbeatSocket'
import { initSession } from './nativeSession'
import { answerAppDetails, onPartnerStatus, sendPartnerStatus } from './partnerStatus'
import { createSession, type Session } from './session'
import { videoText } from './tell'
import { useSessionClock } from './useSessionClock'

/** Runs a video session: connects to the back end, and then starts the call in the phone's video plugin. */
export function useVideoSession(idApp: string, isProvider: boolean) {
  const session = createSession(idApp, isProvider)
  const { state } = session
  const bridge = loadOpenTokPlugin()
  const handshake = createCloseHandshake(session)
  const { clock, run: runClock } = useSessionClock()

  // The handshake's handlers are spread first, so an entry below would replace one of the same
  // name.
  const messages: MessageHandlers = {
    ...handshake.messages,
    autoEnd: () => finishSession(session, 'autoEnd'),
    appDetails: () => answerAppDetails(session),
    partnerStatus: (data) => onPartnerStatus(session, data),
    joinAppointment: (result?: HeartbeatResult) =>
      isAccepted(result) ? connect() : tellRefusal(session, result),
  }

  function onAppJoined() {
    // Once the session has a websocket, a repeated call neither opens another one nor restarts the
    // clock.
    if (session.websocket) return
    initHeartBeatSocket(session, messages, start)
    // The call doesn't wait for the times. If they can't be loaded, the clock stays at 0 without a
    // countdown.
    getTimes(idApp).then(runClock, logFailure)
  }

  // Sends the user's status and the facts about the device before the message that asks to start
  // or join.
  function start() {
    // The app itself never stores an entry under the appointment's id. Without one, the partner reads that this user is
    // still preparing.
    sendPartnerStatus(session, getLocalStorage().getItem(idApp) ? 'partnerJoining' : 'partnerPreparing')
    session.recordStreamEvent({ info: deviceInfo() })
    session.sendWebsocketMessage(isProvider ? 'start' : 'join', { id: idApp, data: '' })
  }

  function connect() {
    // The back end may confirm "join" twice.
    if (state.conferenceJoined) return
    sendPartnerStatus(session, 'videoProvider')
    void initSession(session, bridge, handshake)
    // Set without waiting for `initSession`, so that a second confirmation is ignored even while
    // the call is still being set up.
    state.conferenceJoined = true
    sendPartnerStatus(session, 'partnerJoining')
  }

  const leave = () => redirectToAppointments(session)
  // During the call, `otEvents` handles the "Back" button.
  const stopBack = onCordovaEvent('backbutton', () => (state.isOver || !session.videoProvider) && leave())
  // Ends the session before the browser reloads or leaves the page. Otherwise the app would report a lost connection.
  window.addEventListener('pagehide', () => beginToLeave(session))
  onUnmounted(() => {
    stopBack()
    beginToLeave(session)
  })
  // Without an id there is no session to join, so the user gets the message at once.
  if (!idApp) showDisconnectReason(session)

  return {
    state,
    clock,
    onAppJoined,
    onAppJoinFailed: (failure: unknown) => showDisconnectReason(session, joinFailureText(failure)),
    redirectToAppointments: leave,
  }
}

function deviceInfo(): string {
  const { platform, version, manufacturer, model } = phone()
  const facts = [
    `OS: ${platform} ${version}`,
    `App: ${appInfo.id}, ${appInfo.version}`,
    `Manufacturer: ${manufacturer}`,
    `Product: ${model}`,
    `Viewport: width ${window.outerWidth}, height ${window.outerHeight}`,
  ]
  return `Device Info: [${facts.join('. ')}].`
}

function tellRefusal(session: Session, result?: HeartbeatResult): void {
  const { translationKey, type, stackTrace } = result ?? {}
  // An expired meeting is an expected answer: the user is told so, and nothing is reported. Any
  // other refusal, even one without a result, is reported and shown with the network text.
  const hasExpired = translationKey === 'meetingExpired'
  if (!hasExpired) reportError(new Error(type ?? translationKey), { response: JSON.stringify(stackTrace) })
  alertAndLeave(
    session,
    getI18n().t('generic.error.label'),
    hasExpired ? videoText('meetingExpired') : networkText(),
  )
}
