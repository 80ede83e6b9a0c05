import { isWebsite } from '@/core/build'
import { holdsSecret } from '@/core/monitoring/masking'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { dropWaitingNotices } from '@/core/notices/notify'
import { areaOf, chooseRoleHome, replacePage, storedRole } from '@/core/navigation/navigation'
import { areaAt, isVideoPage, mayBeOthersUrl, pagePath } from '@/core/navigation/page'
import { backAfterLogin, signInPage } from '@/core/navigation/sessionEnd'
import { signedInPath } from '@/core/navigation/signedInPath'
import { forgetPersonalData } from '@/core/personalData'
import { getI18n, getStore } from '@/core/sharedInstances'
import { finishLogOut } from '@/features/accounts'
import { loadTexts, type AppI18n } from '@/i18n'
import { splashScreen } from '@/plugins/splashScreen'
import type { AppParts } from './appParts'
import { createShellApp } from './createShellApp'
import { cordovaReady } from './device/cordovaReady'
import { openStore } from './services'
import { showSignIn } from './showSignIn'

/**
 * Opens the app for signed-in users if there is a session, and the sign-in pages otherwise. It waits for two requests,
 * one after the other: the session check and the user's details.
 */
export async function start(i18n: AppI18n): Promise<void> {
  // Links to a video session have the form "/customer/videoconference?idApp=…". Its page has another path.
  const videoPage = signedInPath(pagePath())
  if (isVideoPage(videoPage)) return replacePage(videoPage + window.location.search)

  openStore()
  return areaAt() ? openPage(i18n) : openHome(i18n)
}

/** Opens the current page of an area. Visitors see its public version or the login instead. */
async function openPage(i18n: AppI18n): Promise<void> {
  const session = findSession()
  const app = fetchApp(pagePath())

  // Checks the session again if there was no reply. Otherwise a user who is offline for a moment would be sent to the
  // sign-in page.
  const isSignedIn = (await session) ?? (await findSession())
  if (isSignedIn) return openApp(await app, i18n)
  // Only a clear no ends the session. Without one, the user's data stays.
  if (isSignedIn !== false) return replacePage(signInPage)

  forgetPersonalData()
  replacePage(pageWithoutSession())
}

/** Opens the home page for the user's role, or the login. This is how the phone app starts, at the path "/". */
async function openHome(i18n: AppI18n): Promise<void> {
  const session = findSession()
  const role = storedRole()
  const app = role !== undefined && fetchApp(`/${areaOf(role)}`)

  const isSignedIn = await session
  if (isSignedIn === false) forgetPersonalData()
  if (!isSignedIn || !app) return showSignIn(i18n)

  // Changes the URL before anything is rendered.
  const { search, hash } = window.location
  window.history.replaceState(null, '', chooseRoleHome(role) + search + hash)
  return openApp(await app, i18n)
}

const openApp = (parts: AppParts, i18n: AppI18n) => createShellApp(parts, i18n, loadUser(parts))

/**
 * Pages of the clients' area that people share with others. Visitors can open them without "/customer", except for the
 * history of a user's test results.
 */
const publicPages = /^\/customer(?=\/(a|blog|test[se](?!\/(history|istoric))|education-hub|self-help)(\/|$))/

/** The page that opens instead of this one if nobody is signed in: its public version, or the login. */
function pageWithoutSession(): string {
  const { search, hash } = window.location
  const isHome = /^\/\w+\/?$/.test(pagePath())
  // The next user may be somebody else. So the login doesn't lead back to a page that was opened with the Back button,
  // because it may be another user's, or to a test result, because anybody who has its URL can read it.
  const mayReturn = !isHome && !mayBeOthersUrl() && !holdsSecret(pagePath())
  if (!isWebsite || !mayReturn) return signInPage
  // An appointment in the query (`?book=…`) was offered to one client, who has to log in.
  const isPublic = publicPages.test(pagePath()) && !new URLSearchParams(search).has('book')
  return isPublic ? pagePath().replace(publicPages, '') + search + hash : signInPage + backAfterLogin()
}

/** Loads the scripts of the app, and then, in the background, those of the screen that the path opens. */
async function fetchApp(path: string): Promise<AppParts> {
  const texts = loadOwnLanguage()
  const { default: parts }: { default: AppParts } = await (isVideoPage(path)
    ? import('./videoSession/videoSessionApp')
    : import('./loggedInApp'))
  // Routes have translated paths, so the screen can only be found once the texts are loaded.
  texts.then(() => parts.fetchScreen?.(path, getI18n())).catch(console.error)
  return parts
}

const loadOwnLanguage = () => loadTexts([getI18n().locale.value])

/** Whether the user is signed in; undefined when the back end can't be reached. */
async function findSession(): Promise<boolean | undefined> {
  try {
    return (await finishLogOut()) && (await getStore().dispatch('userInfo/getIsLoggedIn'))
  } catch (error) {
    console.error(error)
  }
}

/** Loads the user's details, which every screen needs. If that fails, a dialog lets the user try again. */
async function loadUser(parts: AppParts): Promise<void> {
  try {
    const user = getStore().dispatch('userInfo/getUserInfo')
    parts.prefetch?.()
    // First the user's details set the app's language, then the texts in this language are loaded.
    await user.finally(loadOwnLanguage)
  } catch (error) {
    console.error(error)
    await cordovaReady
    splashScreen.hide()
    await tellFailure()
    dropWaitingNotices()
    return loadUser(parts)
  }
}

function tellFailure(): Promise<void> {
  const { t } = getI18n()
  return new Promise((resolve) =>
    showNativeDialog({
      title: t('generic.notice'),
      message: t('generic.serverError'),
      buttons: t('generic.retry'),
      onDismiss: resolve,
    }),
  )
}
