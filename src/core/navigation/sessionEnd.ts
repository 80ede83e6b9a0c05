import { isWebsite } from '@/core/build'
import { holdsSecret } from '@/core/monitoring/masking'
import { forgetBelongings, hasLostToken } from '@/core/personalData'
import { getStore } from '@/core/sharedInstances'
import { giveUp, isPageHeld, leavePage } from './leaving'
import { loadPage, replacePage } from './navigation'
import { isPublicPage, pagePath } from './page'

/** Where a page leads that has lost its session: the app begins with the login, the website has a page for it. */
export const signInPage = isWebsite ? '/login' : '/'

/** With this query, the login leads back to the page that is open now. */
export function backAfterLogin(): string {
  // In a link, a video session is a page of its area.
  const path = pagePath().replace(/^(\/\w+)-(?=videoconference)/, '$1/')
  const link = { path, queryString: window.location.search.slice(1) }
  return `?deep_link_data=${encodeURIComponent(JSON.stringify(link))}`
}

/** A public page is for everybody, unless its address opens somebody's test result. */
function pageForVisitors(): string {
  const address = pagePath() + window.location.search
  return isPublicPage() && !holdsSecret(address) ? address : signInPage
}

/**
 * For a page whose person isn't signed in any more: it shows nothing from now on, however long the next one takes.
 * Who is signed in instead goes home from the sign-in page.
 */
export function leaveEndedSession(): void {
  hidePage()
  document.documentElement.inert = true
  forgetBelongings()
  // Last: what was kept in storage until now would be unsaved without it.
  giveUp()
  replacePage(pageForVisitors())
}

export const hidePage = (isHidden = true) =>
  void (document.documentElement.style.opacity = isHidden ? '0' : '')

let isTold = false

/**
 * For a page whose session is over. Who has unsaved words is told so, and can still copy them: what goes on in the
 * background doesn't ask again, and leaves the reader of a public page there.
 */
export function leaveForSignIn(address = signInPage, inBackground = false): void {
  if (inBackground && isTold && isPageHeld()) return
  isTold = true
  forgetBelongings()
  leavePage(() => loadPage(inBackground ? pageForVisitors() : address), true)
}

const SESSION_CHECK_PAUSE = 5000

/** While the user works, a click checks at most every 5 s that the session still stands. */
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
  // On the way down: controls keep many clicks to themselves.
  document.addEventListener('click', () => document.dispatchEvent(new Event('checkSession')), true)
  // After a log-out in another tab or window. The phone has none, and its payment window may take the session
  // for a while.
  if (isWebsite) {
    const leaveLostSession = () => !document.hidden && hasLostToken() && leaveEndedSession()
    document.addEventListener('visibilitychange', leaveLostSession)
    window.addEventListener('storage', leaveLostSession)
  }
}
