import { isMobileApp } from '@/core/build'
import { goToRoleHome } from '@/core/navigation/navigation'
import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import { forgetLostSession, sessionToken } from '@/core/personalData'
import { get } from '@/core/requests/services'
import { getI18n, getStore, servicesReady } from '@/core/sharedInstances'
import { eraseSavedFiles } from '@/plugins/files'

/** Whoever is signed in has no use for the sign-in pages. Nobody else finds here what the last one has left. */
export async function leaveWhenSignedIn(): Promise<void> {
  const token = sessionToken()
  // The login form is about to take the fragment for its own steps.
  const { search, hash } = window.location
  await servicesReady
  const isSignedIn = await getStore().dispatch('userInfo/getIsLoggedIn').catch(waitForSession)
  // Whoever has logged in meanwhile is on the way to the right home.
  if (token !== sessionToken()) return
  if (isSignedIn) return goToRoleHome(undefined, search + hash)
  if (isSignedIn === false && forgetLostSession()) {
    hint.notice({ title: getI18n().t('public.login.alertSessionExpired') })
  }
  if (isMobileApp) await eraseSavedFiles().catch(console.error)
}

/** While the back end can't be reached, a signed-in user is told so and needn't log in again. */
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
      // Not yet.
    }
  }
}
