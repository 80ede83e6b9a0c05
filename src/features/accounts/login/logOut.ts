import { discardChanges } from '@/core/navigation/leaving'
import { loadPage } from '@/core/navigation/navigation'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { forgetPerson } from '@/core/personalData'
import { get } from '@/core/requests/services'
import { getI18n, getStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'

/** This storage key is set as long as the back end hasn't confirmed the log-out. */
const PENDING = 'logOutPending'

/**
 * The timeout is short, because the app can still end the session at its next start. The back end may reply with a web
 * page, so this takes the reply as a `Blob`.
 */
const endSession = (inBackground = false) =>
  get('AUTH', '/logout', { timeout: 5000, inBackground, asBlob: true })

/** Ends the session, clears the app's storage and reloads the app. `page` is the path to open, such as "/login". */
export async function logOut(page = ''): Promise<void> {
  const storage = getLocalStorage()
  loadingOverlay.show()
  storage.setItem(PENDING, 'true')
  try {
    await endSession()
    storage.clear()
  } catch (error) {
    console.error(error)
    storage.clear()
    storage.setItem(PENDING, 'true')
  }
  forgetPerson()
  setTimeout(() => {
    // The user can't save changes without a session, so the app doesn't ask whether to keep them.
    discardChanges()
    loadPage(`/${getI18n().locale.value}${page}`)
  }, 200)
}

/** Logs out after `delay` milliseconds. If the app is closed before, it logs out at its next start. */
export function logOutAfter(delay: number): void {
  getLocalStorage().setItem(PENDING, 'true')
  setTimeout(() => void logOut(), delay)
}

/**
 * Ends a session that an earlier log-out couldn't end. Its cookie is still there, and would sign the user in again. The
 * app calls this when it starts. Returns false while the session still can't be ended.
 */
export async function finishLogOut(): Promise<boolean> {
  if (!getLocalStorage().getItem(PENDING)) return true
  try {
    // If the session has already ended, a background request lets visitors stay on a public page.
    await endSession(true)
  } catch (error) {
    console.error(error)
    // With this error, the back end says that there is no session left to end.
    if ((error as Partial<Error> | undefined)?.message !== 'Not logged in') {
      getStore().commit('userInfo/updateIsLoggedIn', false)
      return false
    }
  }
  cancelLogOut()
  return true
}

/** Call this after a login. Otherwise, the app could repeat an earlier log-out that failed, and end the new session. */
export const cancelLogOut = () => getLocalStorage().removeItem(PENDING)
