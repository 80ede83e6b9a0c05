import { isWebsite } from '@/core/build'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { dropHeldNotices } from '@/core/notices/notify'
import { areaOf, chooseRoleHome, replacePage, storedRole } from '@/core/navigation/navigation'
import { areaAt, isReachedByBack, isVideoPage, pagePath } from '@/core/navigation/page'
import { backAfterLogin, signInPage } from '@/core/navigation/sessionEnd'
import { forgetBelongings } from '@/core/personalData'
import { getI18n, getStore } from '@/core/sharedInstances'
import { finishLogOut } from '@/features/accounts'
import { loadTexts, type AppI18n } from '@/i18n'
import { splashScreen } from '@/plugins/splashScreen'
import type { AppParts } from './appParts'
import { createShellApp } from './createShellApp'
import { shellReady } from './device/shellReady'
import { openStore } from './services'
import { showSignIn } from './showSignIn'

/**
 * Opens the app that fits the session and the page's path. Without a session there are the sign-in pages; with one,
 * the areas "/customer" and "/provider". It waits for two replies in a row: the session check, then the user.
 */
export async function start(i18n: AppI18n): Promise<void> {
  openStore()
  const session = findSession()
  const role = storedRole()
  const isInArea = !!areaAt()
  const app = isInArea ? fetchApp(pagePath()) : role !== undefined && fetchApp(`/${areaOf(role)}`)

  // A single lost reply mustn't lead away from a page, such as the outcome of a payment.
  const isSignedIn = (await session) ?? (isInArea ? await findSession() : undefined)
  // The sign-in page forgets the session itself, and says that it is over.
  if (isSignedIn === false) forgetBelongings()
  if (!isSignedIn || !app)
    return isInArea ? replacePage(signInPage + (isSignedIn === false ? wayBack() : '')) : showSignIn(i18n)

  // The phone opens the app at "/". Nothing shows yet, so this page can become the home without a second load.
  if (!isInArea) {
    const { search, hash } = window.location
    window.history.replaceState(null, '', chooseRoleHome(role) + search + hash)
  }
  const parts = await app
  return createShellApp(parts, i18n, loadUser(parts))
}

/** The website's login leads back to this page, unless it is an area's home, which depends on who signs in. */
function wayBack(): string {
  const isHome = /^\/\w+\/?$/.test(pagePath())
  return isWebsite && !isHome && !isReachedByBack() ? backAfterLogin() : ''
}

/** Fetches the app of a path, and behind it the path's screen in the language that the user had last. */
async function fetchApp(path: string): Promise<AppParts> {
  const texts = loadOwnLanguage()
  const { default: parts }: { default: AppParts } = await (isVideoPage(path)
    ? import('./videoSession/videoSessionApp')
    : import('./loggedInApp'))
  texts.then(() => parts.fetchScreen?.(path, getI18n())).catch(console.error)
  return parts
}

const loadOwnLanguage = () => loadTexts([getI18n().locale.value])

/** Undefined when the back end can't be asked. */
async function findSession(): Promise<boolean | undefined> {
  try {
    return (await finishLogOut()) && (await getStore().dispatch('userInfo/getIsLoggedIn'))
  } catch (error) {
    console.error(error)
  }
}

/** Every screen needs the user's details. When they don't load, the user says when to try again. */
async function loadUser(parts: AppParts): Promise<void> {
  try {
    const user = getStore().dispatch('userInfo/getUserInfo')
    parts.askAhead?.()
    // The details name the language.
    await user.finally(loadOwnLanguage)
  } catch (error) {
    console.error(error)
    await shellReady
    splashScreen.hide()
    await tellFailure()
    dropHeldNotices()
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
