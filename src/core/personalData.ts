import { getLocalStorage, getSessionStorage } from './storage'

/** Any of them in local storage says that somebody has been signed in here. */
const sessionKeys = ['SSOcookie', 'role', 'userRole', 'lastUsername']

/** All else that is stored about a person. Phones are shared: whoever stores more adds its line here. */
const belongings = [
  [getLocalStorage, 'appsLastSavedFilter'],
  [getLocalStorage, 'automatedMatchingState'],
  [getLocalStorage, 'com.opentok.hardwaresetup.audio'],
  [getLocalStorage, 'com.opentok.hardwaresetup.video'],
  [getLocalStorage, 'freeMeetingDismiss'],
  [getLocalStorage, 'freeMeetingState'],
  [getLocalStorage, 'newsletterSubscribed'],
  [getLocalStorage, 'pemix_utm'],
  [getLocalStorage, 'placedOrders'],
  [getLocalStorage, 'qPemixChatState'],
  [getLocalStorage, 'setAddBenefitsSnooze'],
  [getLocalStorage, 'setPersonalEmailSnooze'],
  [getSessionStorage, 'chatDrafts'],
  [getSessionStorage, 'loginAction'],
  [getSessionStorage, 'respondentIds'],
  [getSessionStorage, 'unsentMessages'],
  [getSessionStorage, 'userLang'],
] as const

const storedToken = () => getLocalStorage().getItem('SSOcookie')

/** The session that this page works in. Another tab may store a newer one, perhaps somebody else's. */
let ownToken: string | null = null

export const sessionToken = () => storedToken() && (ownToken ||= storedToken())

/** The stored session, when another tab has put it in the place of this page's own. */
export const newerToken = () => (storedToken() === sessionToken() ? null : storedToken())

/** Whether the session of this page is gone from the browser, as after a log-out in it. */
export const hasLostToken = () => !!ownToken && !storedToken()

/** For a session of the same person. */
export const takeToken = (token: string) => void (ownToken = token)

/** Without a session, what is stored is a visitor's, and waits for that visitor's login. */
const holdsSession = () => sessionKeys.some((key) => getLocalStorage().getItem(key))

const removeBelongings = (storages: unknown[] = [getLocalStorage, getSessionStorage]) =>
  belongings.forEach(([storage, key]) => storages.includes(storage) && storage().removeItem(key))

/** For a log-out. */
export function forgetPerson(): void {
  removeBelongings()
  sessionKeys.forEach((key) => getLocalStorage().removeItem(key))
}

/**
 * When the back end says that there is no session; an outage says nothing. True when there has been one. A newer
 * session, which another tab has stored meanwhile, stays.
 */
export function forgetLostSession(): boolean {
  const isLost = holdsSession() && !newerToken()
  if (isLost) forgetPerson()
  ownToken = null
  return isLost
}

/**
 * For an open page that finds its session lost. Its screens may store more until it is left,
 * so the session's own keys stay: by them the next start knows to forget again.
 */
export function forgetBelongings(): void {
  // What all tabs share went with that session, and may by now be the next one's.
  if (hasLostToken() || newerToken()) removeBelongings([getSessionStorage])
  else if (holdsSession()) removeBelongings()
}

/** Stores a session. The one whose place it takes may have been somebody else's. */
export function keepSession(token: string): void {
  if (holdsSession() && token !== storedToken()) removeBelongings()
  getLocalStorage().setItem('SSOcookie', token)
  takeToken(token)
}
