import { eventBus } from '@/core/eventBus'
import { hidePage, leaveEndedSession } from '@/core/navigation/sessionEnd'
import { hasLostToken, newerToken } from '@/core/personalData'
import { settleSession } from '@/core/requests/request'

/**
 * Makes sure that nobody else sees the user's page. Another user may have signed in in another tab, or may return to
 * the page with the Back button.
 */
export function watchSession(): void {
  window.addEventListener('storage', () => void settleSession()?.catch(console.error))
  // The Back button may restore the page from the browser's cache, and would show it before the session is checked. So
  // the page is hidden as soon as the user leaves it.
  window.addEventListener('pagehide', ({ persisted }) => persisted && hidePage())
  window.addEventListener('pageshow', ({ persisted }) => persisted && void showAfterBack())
}

/** Shows a page that was hidden when the user left it, but only if that user is still signed in. */
async function showAfterBack(): Promise<void> {
  if (hasLostToken()) return leaveEndedSession()
  try {
    if (newerToken()) await settleSession()
  } catch {
    return leaveEndedSession()
  }
  hidePage(false)
  eventBus.emit('reload')
}
