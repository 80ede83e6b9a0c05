import { RouterView } from 'vue-router'
import { loadTexts, type AppI18n } from '@/i18n'
import { createBareApp, showApp } from './createBareApp'
import { cordovaReady } from './device/cordovaReady'
import { createLoggedOutRouter } from './router/loggedOut'
import { visitorLocale } from './visitorLocale'

/** Opens the sign-in pages. The login form shows before the rest of the app's code has loaded. */
export async function showSignIn(i18n: AppI18n): Promise<void> {
  const locale = visitorLocale()
  i18n.global.locale.value = locale
  await Promise.all([loadTexts([locale]), cordovaReady])
  const app = createBareApp(RouterView, i18n)
  const router = createLoggedOutRouter(i18n.global)

  let plugins: Promise<void> | undefined
  const loadPlugins = () =>
    (plugins ??= import('./finishSignIn').then(({ finishSignIn }) => finishSignIn(app, router)))
  // The login form opens before the app's Vue plugins, such as the store, have loaded. All other pages wait for them.
  router.beforeEach(({ name }) => (name === 'login' || name === 'loginFallback' ? undefined : loadPlugins()))

  await showApp(app, router)
  // The plugins load only after the login form is painted and reacts to taps.
  setTimeout(loadPlugins, 100)
}
