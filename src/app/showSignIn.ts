import { RouterView } from 'vue-router'
import { hasStore } from '@/core/sharedInstances'
import { createBareApp, showApp } from './createBareApp'
import { shellReady } from './device/shellReady'
import { createLoggedOutRouter } from './router/loggedOut'
import type { AppI18n } from './translator'

/** Opens the app for those who aren't signed in. The login form shows before the rest of the app is there. */
export async function showSignIn(i18n: AppI18n): Promise<void> {
  await shellReady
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
  // Once the form is painted.
  requestAnimationFrame(() => setTimeout(loadServices))
}
