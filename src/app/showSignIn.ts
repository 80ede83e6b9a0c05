import { RouterView } from 'vue-router'
import { loadTexts, type AppI18n } from '@/i18n'
import { createBareApp, showApp } from './createBareApp'
import { shellReady } from './device/shellReady'
import { createLoggedOutRouter } from './router/loggedOut'
import { visitorLocale } from './visitorLocale'

/** Opens the app for those who aren't signed in. The login form shows before the rest of the app is there. */
export async function showSignIn(i18n: AppI18n): Promise<void> {
  const locale = visitorLocale()
  i18n.global.locale.value = locale
  await Promise.all([loadTexts([locale]), shellReady])
  const app = createBareApp(RouterView, i18n)
  const router = createLoggedOutRouter(i18n.global)

  let services: Promise<void> | undefined
  const loadServices = () =>
    (services ??= import('./finishSignIn').then(({ finishSignIn }) => finishSignIn(app, router)))
  // The other pages are drawn with them.
  router.beforeEach(({ name }) => (name === 'login' || name === 'loginFallback' ? undefined : loadServices()))

  await showApp(app, router)
  // Once the form is painted and at hand.
  setTimeout(loadServices, 100)
}
