import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { goToRoleHome, loadPage, type RoleFlags } from '@/core/navigation/navigation'
import { pagePath } from '@/core/navigation/page'
import { forgetLostSession } from '@/core/personalData'
import { getI18n, getStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { finishLogOut } from '@/features/accounts/login/logOut'
import { loadTexts, type AppI18n } from '@/i18n'
import { splashScreen } from '@/plugins/splashScreen'
import { createShellApp } from './createShellApp'
import { shellReady } from './device/shellReady'
import { openStore } from './services'
import { showSignIn } from './showSignIn'

/**
 * Opens the app that fits the session and the page's path, or loads the page where it does. Without a session there
 * are the sign-in pages; with one, the areas "/customer" and "/provider".
 */
export async function start(i18n: AppI18n): Promise<void> {
  openStore()
  const [isSignedIn] = await Promise.all([findSession(), loadTexts()])
  if (isSignedIn === false) forgetLostSession()

  if (/customer|provider/.test(pagePath())) {
    if (!isSignedIn) return loadPage('/')
    await loadUser()
    return createShellApp(i18n)
  }

  const role = storedRole()
  if (isSignedIn && role !== undefined) goToRoleHome(role)
  else void showSignIn(i18n)
}

/** Undefined when the back end can't be asked. */
async function findSession(): Promise<boolean | undefined> {
  try {
    return (await finishLogOut()) && (await getStore().dispatch('userInfo/getIsLoggedIn'))
  } catch (error) {
    console.error(error)
  }
}

/** The role flags of the last login; undefined when there are none to read. */
function storedRole(): RoleFlags | null | undefined {
  try {
    return JSON.parse(getLocalStorage().getItem('role') ?? '')
  } catch {
    return undefined
  }
}

/** Every screen needs the user's details. When they don't load, the user says when to try again. */
async function loadUser(): Promise<void> {
  try {
    await getStore().dispatch('userInfo/getUserInfo')
  } catch (error) {
    console.error(error)
    await shellReady
    splashScreen.hide()
    await tellFailure()
    return loadUser()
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
