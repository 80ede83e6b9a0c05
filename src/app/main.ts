import { areaAt } from '@/core/navigation/page'
import { setI18n } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { createAppI18n } from '@/i18n'
import { showSignIn } from './showSignIn'

const { i18n } = createAppI18n()
setI18n(i18n.global)

if (isNobodyHere()) void showSignIn(i18n)
else void import('./start').then(({ start }) => start(i18n))

/** Whoever has never signed in here gets the login form, whatever the back end says: it needn't be waited for. */
function isNobodyHere(): boolean {
  const isTraceless = ['SSOcookie', 'role', 'logOutPending'].every((key) => !getLocalStorage().getItem(key))
  return isTraceless && !areaAt()
}
