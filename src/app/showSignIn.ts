import { RouterView } from 'vue-router'
import { pagePath } from '@/core/page'
import { hasStore } from '@/core/sharedInstances'
import { loadTexts, type AppI18n } from '@/i18n'
import { isSupported, type Locale } from '@/i18n/locales'
import { createBareApp, showApp } from './createBareApp'
import { shellReady } from './device/shellReady'
import { createLoggedOutRouter } from './router/loggedOut'

/** Opens the app for those who aren't signed in. The login form shows before the rest of the app is there. */
export async function showSignIn(i18n: AppI18n): Promise<void> {
  i18n.global.locale.value = signInLocale()
  await Promise.all([loadTexts([signInLocale()]), shellReady])
  const { app, router } = createBareApp(RouterView, createLoggedOutRouter, i18n)

  let services: Promise<void> | undefined
  const loadServices = () =>
    (services ??= import('./finishSignIn').then(({ finishSignIn }) => finishSignIn(app, router)))
  // Where a session was asked for, the store is there, and what is drawn with it comes at once.
  const canWait = !hasStore()
  router.beforeEach((to) => {
    if (!canWait || (to.name !== 'login' && to.name !== 'loginFallback')) return loadServices()
  })

  await showApp(app, router)
  // Once the form is painted and at hand.
  setTimeout(loadServices, 100)
}

/** A page without a language in its path speaks the phone's, where the app has it. */
function signInLocale(): Locale {
  const choices = [pagePath().split('/')[1], window.navigator.language.slice(0, 2).toLowerCase()]
  return choices.find(isSupported) ?? 'en'
}
