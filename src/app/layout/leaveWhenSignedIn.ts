import { isMobileApp } from '@/core/build'
import { goToRoleHome } from '@/core/navigation/navigation'
import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import { forgetLostSession, sessionToken } from '@/core/personalData'
import { get } from '@/core/requests/services'
import { getI18n, getStore, servicesReady } from '@/core/sharedInstances'
import { eraseSavedFiles } from '@/plugins/files'

/**
 * Takes a signed-in user from the sign-in pages to their home page. If nobody is signed in, this deletes the last
 * user's data from the device. If `isOpen` returns false once the session has been checked, this does nothing.
 */
export async function leaveWhenSignedIn(isOpen: () => boolean): Promise<void> {
  const token = sessionToken()
  // The query and the hash are read first, because the login form is about to change the hash.
  const { search, hash } = window.location
  await servicesReady
  const { state, dispatch } = getStore()
  // If there is a token although nobody was signed in at the last check, the user may have logged in in another tab.
  const isOutdated = !!token && state.userInfo.isLoggedIn === false
  const isSignedIn = await dispatch('userInfo/getIsLoggedIn', isOutdated).catch(() => waitForSession(isOpen))
  // A different token means that the user has logged in meanwhile. The login already leads to the right page.
  if (!isOpen() || token !== sessionToken()) return
  if (isSignedIn) return goToRoleHome(undefined, search + hash)
  if (isSignedIn === false && forgetLostSession()) {
    hint.notice({ title: getI18n().t('public.login.alertSessionExpired') })
  }
  if (isMobileApp) await eraseSavedFiles().catch(console.error)
}

/**
 * Waits until the back end can be reached, and then returns whether the user is still signed in. It gives up once the
 * user has left the sign-in pages.
 */
async function waitForSession(isOpen: () => boolean): Promise<boolean | undefined> {
  if (!sessionToken()) return

  const text = getI18n().t('generic.noInternetReconnecting')
  const dismiss = notify.notice({ text, spinner: true, permanent: true, unclosable: true })
  for (;;) {
    await new Promise((resolve) => setTimeout(resolve, 5000))
    if (!isOpen()) return void dismiss()
    try {
      const isSignedIn = await get<boolean>('PEMIX_V2', '/public/islogged', { suppressNotifyErrors: true })
      dismiss()
      return isSignedIn
    } catch {
      // The back end still can't be reached, so the loop sends the request again.
    }
  }
}
