import { isWebsite } from '@/core/build'
import { holdsSecret } from '@/core/monitoring/masking'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { dropWaitingNotices } from '@/core/notices/notify'
import { areaOf, chooseRoleHome, replacePage, storedRole } from '@/core/navigation/navigation'
import { areaAt, isReachedByBack, isVideoPage, pagePath } from '@/core/navigation/page'
import { backAfterLogin, signInPage } from '@/core/navigation/sessionEnd'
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
  openStore()
  const session = findSession()
  const role = storedRole()
  const isInArea = !!areaAt()
  const app = isInArea ? fetchApp(pagePath()) : role !== undefined && fetchApp(`/${areaOf(role)}`)

  // Checks the session again if there was no reply. Otherwise a user who is offline for a moment would be sent to the
  // sign-in page.
  const isSignedIn = (await session) ?? (isInArea ? await findSession() : undefined)
  if (isSignedIn === false) forgetPersonalData()
  if (!isSignedIn || !app)
    return isInArea ? replacePage(signInPage + (isSignedIn === false ? returnQuery() : '')) : showSignIn(i18n)

  // Phones open the app at "/", so this changes the URL to the user's home page before anything is rendered.
  if (!isInArea) {
    const { search, hash } = window.location
    window.history.replaceState(null, '', chooseRoleHome(role) + search + hash)
  }
  const parts = await app
  return createShellApp(parts, i18n, loadUser(parts))
}

/** The login page's query, which leads the user back to this page. Without it, the login leads to the home page. */
function returnQuery(): string {
  const isHome = /^\/\w+\/?$/.test(pagePath())
  // The next user may be somebody else. So the login doesn't lead back to a page that was opened with the Back button,
  // because it may be another user's, or to a test result, because anybody who has its URL can read it.
  const mayReturn = !isHome && !isReachedByBack() && !holdsSecret(pagePath())
  return isWebsite && mayReturn ? backAfterLogin() : ''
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
