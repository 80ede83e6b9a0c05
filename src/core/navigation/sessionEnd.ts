import { isWebsite } from '@/core/build'
import { holdsSecret } from '@/core/monitoring/masking'
import { forgetPersonalData, hasLostToken } from '@/core/personalData'
import { getStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { discardChanges, hasUnsavedChanges, leavePage } from './leaving'
import { loadPage, replacePage } from './navigation'
import { isPublicPage, isVideoPage, pagePath } from './page'

/**
 * The page that opens when the session has ended. The phone app starts with the login form, the website has a separate
 * page for it.
 */
export const signInPage = isWebsite ? '/login' : '/'

/** The query for the login page that leads the user back to the current page after the login. */
export function backAfterLogin(): string {
  // Changes "/customer-videoconference" to "/customer/videoconference", because the login page expects this form.
  const path = pagePath().replace(/^(\/\w+)-(?=videoconference)/, '$1/')
  const link = { path, queryString: window.location.search.slice(1) }
  return `?deep_link_data=${encodeURIComponent(JSON.stringify(link))}`
}

/**
 * The page for a user whose session has ended. A public page can stay open, unless its URL opens somebody's test
 * result. `loginQuery` is added to the sign-in page.
 */
function pageForVisitors(loginQuery = ''): string {
  const address = pagePath() + window.location.search
  return isPublicPage() && !holdsSecret(address) ? address : signInPage + loginQuery
}

/**
 * Leaves the page because its user is no longer signed in. The page is hidden at once, since the next one may load
 * slowly. If another user has signed in meanwhile, the sign-in page leads them to their home page.
 */
export function leaveEndedSession(): void {
  hidePage()
  document.documentElement.inert = true
  forgetPersonalData()
  // Lets `replacePage` leave the page without asking about unsaved text. `forgetPersonalData` must run first:
  // it removes stored drafts, so their text then counts as unsaved.
  discardChanges()
  replacePage(pageForVisitors())
}

export const hidePage = (isHidden = true) =>
  void (document.documentElement.style.opacity = isHidden ? '0' : '')

let wasAsked = false

/**
 * Opens the sign-in page because the session has ended. If there is unsaved text, the user can stay to copy it.
 * Set `inBackground` if a background request found out that the session has ended.
 */
export function leaveForSignIn(address = signInPage, inBackground = false): void {
  // A video call continues without the session. It may have ended because the user has just changed her password.
  if (inBackground && isVideoPage()) return
  // The user was already asked whether to leave this page, and chose to stay.
  if (inBackground && wasAsked && hasUnsavedChanges()) return
  wasAsked = true
  forgetPersonalData()
  // A client who signs up during a booking may then set her password in another browser, which ends this session. The
  // login leads her back to the booking, but not after a log-out, since the next user may be somebody else.
  const isLogOut = hasLostToken() || !!getLocalStorage().getItem('logOutPending')
  const query = pagePath().includes('/booking/') && !isLogOut ? backAfterLogin() : ''
  // If only a background request needed the session, the user can stay on a public page.
  leavePage(() => loadPage(inBackground ? pageForVisitors(query) : address + query), true)
}

const SESSION_CHECK_PAUSE = 5000

/**
 * After a click, checks whether the user is still signed in, but at most every 5 seconds. Each click sends the event
 * "checkSession".
 */
export function startSessionWatch(): void {
  const listen = () => document.addEventListener('checkSession', () => void check(), { once: true })

  async function check() {
    try {
      if (!(await getStore().dispatch('userInfo/getIsLoggedIn', true))) leaveForSignIn(signInPage, true)
    } catch (error) {
      console.error(error)
    }
    setTimeout(listen, SESSION_CHECK_PAUSE)
  }

  listen()
  // The capture phase is needed, because many controls stop the propagation of their clicks.
  document.addEventListener('click', () => document.dispatchEvent(new Event('checkSession')), true)
  // On the website, a missing session token means a log-out in another tab, so the user must leave the page. In the
  // phone app, the token can also be missing for a moment after a card payment.
  if (isWebsite) {
    const leaveLostSession = () => !document.hidden && hasLostToken() && leaveEndedSession()
    document.addEventListener('visibilitychange', leaveLostSession)
    window.addEventListener('storage', leaveLostSession)
  }
}
