import { giveUp } from '@/core/navigation/leaving'
import { loadPage } from '@/core/navigation/navigation'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { forgetPerson } from '@/core/personalData'
import { get } from '@/core/requests/services'
import { getI18n, getStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'

/** Stands in storage while the back end doesn't know that the user has logged out. */
const PENDING = 'logOutPending'

/** Nobody waits long to be logged out: the next start can still end the session. */
const endSession = () => get('AUTH', '/logout', { timeout: 5000 })

/** Ends the session, forgets everything on the phone and starts the app anew, at a page below the language. */
export async function logOut(page = ''): Promise<void> {
  const storage = getLocalStorage()
  loadingOverlay.show()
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
    // Without a session nothing here can be saved, and it isn't for the next one's eyes.
    giveUp()
    loadPage(`/${getI18n().locale.value}${page}`)
  }, 200)
}

/** An app that is closed before the time is up starts logged out all the same. */
export function logOutAfter(delay: number): void {
  getLocalStorage().setItem(PENDING, 'true')
  setTimeout(() => void logOut(), delay)
}

/**
 * A log-out that failed leaves the session's cookie behind, which would sign the user in again.
 * So the next start ends that session first. False while it still can't.
 */
export async function finishLogOut(): Promise<boolean> {
  if (!getLocalStorage().getItem(PENDING)) return true
  try {
    await endSession()
    cancelLogOut()
    return true
  } catch (error) {
    console.error(error)
    getStore().commit('userInfo/updateIsLoggedIn', false)
    return false
  }
}

/** A new login has taken the old session's place. */
export const cancelLogOut = () => getLocalStorage().removeItem(PENDING)
