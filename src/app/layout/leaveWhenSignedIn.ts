import { isMobileApp } from '@/core/build'
import { goToRoleHome } from '@/core/navigation/navigation'
import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import { forgetLostSession, sessionToken } from '@/core/personalData'
import { get } from '@/core/requests/services'
import { getI18n, getStore, servicesReady } from '@/core/sharedInstances'
import { eraseSavedFiles } from '@/plugins/files'

/**
 * Takes a signed-in user from the sign-in pages to their home. If nobody is signed in, this deletes what the last user
 * has left on the device.
 */
export async function leaveWhenSignedIn(): Promise<void> {
  const token = sessionToken()
  // These are read first, because the login form is about to use the address's hash for its own steps.
  const { search, hash } = window.location
  await servicesReady
  const isSignedIn = await getStore().dispatch('userInfo/getIsLoggedIn').catch(waitForSession)
  // The user has logged in meanwhile, and the login already leads to the right page.
  if (token !== sessionToken()) return
  if (isSignedIn) return goToRoleHome(undefined, search + hash)
  if (isSignedIn === false && forgetLostSession()) {
    hint.notice({ title: getI18n().t('public.login.alertSessionExpired') })
  }
  if (isMobileApp) await eraseSavedFiles().catch(console.error)
}

/** Waits until the back end can be reached again. A notice tells the user, who needn't log in again. */
async function waitForSession(): Promise<boolean | undefined> {
  if (!sessionToken()) return

  const text = getI18n().t('generic.noInternetReconnecting')
  const dismiss = notify.notice({ text, spinner: true, permanent: true, unclosable: true })
  for (;;) {
    await new Promise((resolve) => setTimeout(resolve, 5000))
    try {
      const isSignedIn = await get<boolean>('PEMIX_V2', '/public/islogged', { suppressNotifyErrors: true })
      dismiss()
      return isSignedIn
    } catch {
      // Still offline: try again.
    }
  }
}
