import { leavePage } from '@/core/navigation/leaving'
import { replacePage } from '@/core/navigation/navigation'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { logFailure } from '@/core/notices/tellFailure'
import { getI18n } from '@/core/sharedInstances'
import { createNps } from '@/features/survey'
import type { Session } from './session'
import { videoText } from './tell'

// Several events can end a session. The first one sets `isOver`, and the others are then ignored.

/** Closes all connections before the page is left. Returns false if that has already happened. */
export function beginToLeave(session: Session): boolean {
  const { state } = session
  if (state.isLeaving) return false
  state.isLeaving = state.isOver = true
  if (state.conferenceJoined) session.disconnect()
  session.websocket?.close()
  return true
}

export function redirectToAppointments(session: Session): void {
  const list = `/${session.party}/appointments/list?appID=${encodeURIComponent(session.idApp)}`
  // `leavePage` may first ask the user to confirm, so the connections are closed in its callback.
  leavePage(() => beginToLeave(session) && replacePage(list))
}

/** Ends the session with a message, and then opens the list of appointments. */
export function alertAndLeave(session: Session, title: string, message: string, button = 'generic.ok'): void {
  if (session.state.isOver) return
  session.state.isOver = true
  showNativeDialog({
    title,
    message,
    buttons: getI18n().t(button),
    onDismiss: () => redirectToAppointments(session),
  })
}

export const networkText = () => videoText('somethingWrongTryRejoin')

export function showDisconnectReason(session: Session, text = networkText(), button?: string): void {
  alertAndLeave(session, videoText('videoStreamClosed'), `${videoText('reason')}: ${text}`, button)
}

/** Ends the session normally. Then the client can rate it, or the specialist can tag it. */
export function finishSession(session: Session, reason: 'autoEnd' | 'agreed'): void {
  const { state, isProvider } = session
  if (state.isOver) return
  state.isOver = true
  state.reasonForDisconnecting = reason
  session.disconnect()
  state[isProvider ? 'showTagAppointment' : 'showRateAppointment'] = true
  if (!isProvider) createNps('VIDEO_SESSION').catch(logFailure)
}

/**
 * Called when the video plugin has disconnected. Unless the session has already ended, this tells the user why, or goes
 * back if the user has left the call.
 */
export function afterDisconnect(session: Session): void {
  const { state } = session
  const reason = state.reasonForDisconnecting
  state.conferenceJoined = state.partnerConnected = false

  if (reason === 'autoEnd') session.websocket?.close()
  if (state.isOver) return
  if (reason === 'clientDisconnect') goBack(session)
  else if (reason === 'logged in') showDisconnectReason(session, videoText('loggedInDifferentBrowser'))
  else showDisconnectReason(session)
}

function goBack(session: Session): void {
  if (!hasPageBefore()) redirectToAppointments(session)
  else if (beginToLeave(session)) window.history.back()
}

/**
 * Whether the app has an earlier page to go back to. There is none if a link has opened the session. Older web views
 * lack `navigation`, so the referrer is checked there.
 */
function hasPageBefore(): boolean {
  const { navigation } = window as { navigation?: { canGoBack: boolean } }
  return navigation?.canGoBack ?? (history.length > 1 && document.referrer.startsWith(`${location.origin}/`))
}
