import { leavePage } from '@/core/navigation/leaving'
import { replacePage } from '@/core/navigation/navigation'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { logFailure } from '@/core/notices/tellFailure'
import { getI18n } from '@/core/sharedInstances'
import { createNps } from '@/features/survey'
import type { Session } from './session'
import { videoText } from './tell'

// A session ends once: whichever of these comes first marks it as over.

/** Lets go of everything before the page is left; false when it is leaving already. */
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
  // Who stays for a half-written review leaves after it.
  leavePage(() => beginToLeave(session) && replacePage(list))
}

/** The last word, before the appointment list. */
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

/** The good end: the client rates the session, the specialist tags it. */
export function finishSession(session: Session, reason: 'autoEnd' | 'agreed'): void {
  const { state, isProvider } = session
  if (state.isOver) return
  state.isOver = true
  state.reasonForDisconnecting = reason
  session.disconnect()
  state[isProvider ? 'showTagAppointment' : 'showRateAppointment'] = true
  if (!isProvider) createNps('VIDEO_SESSION').catch(logFailure)
}

/** What follows when the native side has left the session. */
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

/** A link opens the session with no page of the app behind it. Older web views only let that be inferred. */
function hasPageBefore(): boolean {
  const { navigation } = window as { navigation?: { canGoBack: boolean } }
  return navigation?.canGoBack ?? (history.length > 1 && document.referrer.startsWith(`${location.origin}/`))
}
