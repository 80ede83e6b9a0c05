import { getLocalStorage, getSessionStorage } from './storage'
import { personalKeys, type StoredKey } from './storedKeys'

/** If local storage holds one of these keys, somebody has been signed in on this device. */
const sessionKeys: StoredKey[] = ['SSOcookie', 'role', 'userRole', 'lastUsername']

const storedToken = () => getLocalStorage().getItem('SSOcookie')

/** The session token with which this page works. Another tab may have stored a newer one, perhaps of another user. */
let ownToken: string | null = null

export const sessionToken = () => storedToken() && (ownToken ||= storedToken())

/** The session token in local storage, if another tab has changed it since this page read it. Otherwise null. */
export const newerToken = () => (storedToken() === sessionToken() ? null : storedToken())

/** Whether this page's session token has been removed from storage, for example by a log-out in another tab. */
export const hasLostToken = () => !!ownToken && !storedToken()

/**
 * Changes the session token that this page uses, but not the one in local storage. Don't call this with another user's
 * token while the page shows a user's data.
 */
export const takeToken = (token: string) => void (ownToken = token)

/** Whether the stored data belongs to a user who has logged in, and not to a visitor. */
const hasBeenSignedIn = () => sessionKeys.some((key) => getLocalStorage().getItem(key))

/** Removes what is stored about a person, except for the `sessionKeys`. */
function removePersonalEntries(storages = [getLocalStorage(), getSessionStorage()]): void {
  const keys = personalKeys.filter((key) => !sessionKeys.includes(key))
  for (const storage of storages) keys.forEach((key) => storage.removeItem(key))
}

/** Removes everything that is stored about a person, including the session. Used when the person logs out. */
export function forgetPerson(): void {
  removePersonalEntries()
  sessionKeys.forEach((key) => getLocalStorage().removeItem(key))
}

/** Removes a user's data after the back end has said that the session has ended. Returns whether data was removed. */
export function forgetLostSession(): boolean {
  // If another tab has stored a newer session, its data must stay.
  const isLost = hasBeenSignedIn() && !newerToken()
  if (isLost) forgetPerson()
  ownToken = null
  return isLost
}

/**
 * Removes a person's data after the session has ended. The app does this again at its next start, because the open page
 * may store new data until then.
 */
export function forgetPersonalData(): void {
  // If the session was ended or replaced in another tab, that tab has already cleared local storage. So only this tab's
  // session storage is cleared.
  if (hasLostToken() || newerToken()) removePersonalEntries([getSessionStorage()])
  // The `sessionKeys` aren't removed, because `hasBeenSignedIn` needs them at the next start of the app.
  else if (hasBeenSignedIn()) removePersonalEntries()
}

/** Stores a new session. If it replaces another one, the old data is removed, because it may be another user's. */
export function keepSession(token: string): void {
  if (hasBeenSignedIn() && token !== storedToken()) removePersonalEntries()
  getLocalStorage().setItem('SSOcookie', token)
  takeToken(token)
}
