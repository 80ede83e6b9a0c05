import { showNativeDialog } from '@/core/nativeDialogs'
import { goToRoleHome, loadPage, type RoleFlags } from '@/core/navigation'
import { pagePath } from '@/core/page'
import { getI18n, getStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { finishLogOut } from '@/features/accounts/login/logOut'
import { splashScreen } from '@/plugins/splashScreen'
import { createShellApp } from './createShellApp'
import { shellReady } from './device/shellReady'
import { openStore } from './services'
import { showSignIn } from './showSignIn'
import type { AppI18n } from './translator'
import { watchForSession } from './watchForSession'

/**
 * Opens the app that fits the session and the page's path, or loads the page where it does. Without a session there
 * are the sign-in pages; with one, the areas "/customer" and "/provider".
 */
export async function start(i18n: AppI18n, openArea = () => createShellApp(loadArea, i18n)): Promise<void> {
  openStore()
  const session = await findSession()
  if (session === 'none') forgetSession()

  if (/customer|provider/.test(pagePath())) {
    if (session !== 'open') return loadPage('/')
    await loadUser()
    return openArea()
  }

  const role = storedRole()
  if (session === 'open' && role !== undefined) return goToRoleHome(role)
  void showSignIn(i18n)
  if (session === 'unknown') watchForSession(() => goToRoleHome(role))
}

const loadArea = () => import('./loggedInApp')

async function findSession(): Promise<'open' | 'none' | 'unknown'> {
  try {
    const isOpen = (await finishLogOut()) && (await getStore().dispatch('userInfo/getIsLoggedIn'))
    return isOpen ? 'open' : 'none'
  } catch (error) {
    console.error(error)
    return 'unknown'
  }
}

function forgetSession(): void {
  getLocalStorage().removeItem('SSOcookie')
  getLocalStorage().removeItem('lastUsername')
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
