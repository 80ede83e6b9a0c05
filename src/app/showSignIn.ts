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

  let services: Promise<void> | undefined
  const loadServices = () =>
    (services ??= import('./finishSignIn').then(({ finishSignIn }) => finishSignIn(app, router)))
  // All pages except the login form need the services to render.
  router.beforeEach(({ name }) => (name === 'login' || name === 'loginFallback' ? undefined : loadServices()))

  await showApp(app, router)
  // The services load only after the login form is painted and reacts to taps.
  setTimeout(loadServices, 100)
}
