import { areaAt } from '@/core/navigation/page'
import { setI18n } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { createAppI18n } from '@/i18n'
import { showSignIn } from './showSignIn'

const { i18n } = createAppI18n()
setI18n(i18n.global)

if (hasNoSession()) void showSignIn(i18n)
else void import('./start').then(({ start }) => start(i18n))

/**
 * Whether there is no trace of a session in storage, and the URL isn't that of a signed-in page. The login form then
 * shows at once, without a session check.
 */
function hasNoSession(): boolean {
  const isTraceless = ['SSOcookie', 'role', 'logOutPending'].every((key) => !getLocalStorage().getItem(key))
  return isTraceless && !areaAt()
}
