import { eventBus } from '@/core/eventBus'
import { hidePage, leaveEndedSession } from '@/core/navigation/sessionEnd'
import { hasLostToken, newerToken } from '@/core/personalData'
import { settleSession } from '@/core/requests/request'

/** Keeps what a page shows from whoever signs in after its person: in another tab, or before a way back to it. */
export function watchPerson(): void {
  window.addEventListener('storage', () => void settleSession()?.catch(console.error))
  // Back can return the page as it is left here, and paints it before it asks.
  window.addEventListener('pagehide', ({ persisted }) => persisted && hidePage())
  window.addEventListener('pageshow', ({ persisted }) => persisted && void showAfterBack())
}

/** Shows the page again, and its news, unless its person is no longer signed in. */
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
