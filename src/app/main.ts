import { pagePath } from '@/core/page'
import { getLocalStorage } from '@/core/storage'
import { showSignIn } from './showSignIn'
import { createTranslator } from './translator'

const i18n = createTranslator()
if (isNobodyHere()) void showSignIn(i18n)
else void import('./start').then(({ start }) => start(i18n))

/** Whoever has never signed in here gets the login form, whatever the back end says: it needn't be waited for. */
function isNobodyHere(): boolean {
  const isTraceless = ['SSOcookie', 'role', 'logOutPending'].every((key) => !getLocalStorage().getItem(key))
  return isTraceless && !/customer|provider/.test(pagePath())
}
