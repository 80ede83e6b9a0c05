import type { App, Component, Plugin } from 'vue'
import type { Router } from 'vue-router'
import { pagePath } from '@/core/navigation/page'
import type { Translator } from '@/core/sharedInstances'
import type { AppI18n } from '@/i18n'
import { createBareApp, showApp } from './createBareApp'
import { shellReady } from './device/shellReady'
import { installServices } from './services'

/** What sets an app apart. Each is fetched only where it is used. */
export interface AppParts {
  root: Component
  createRouter: (translator: Translator) => Router
  /** Services that only this app has. */
  services?: Plugin[]
  /** What runs beside the screens once they show. */
  run?: (app: App, router: Router) => void
}

/** The video session is a page of its own, so that nothing else of the app runs beside it. */
const loadParts = (): Promise<{ default: AppParts }> =>
  pagePath().includes('videoconference') ? import('./videoSession/videoSessionApp') : import('./loggedInApp')

/** Builds the app for a signed-in user and shows it as soon as the phone's shell is ready. */
export async function createShellApp(i18n: AppI18n): Promise<void> {
  const [{ default: parts }] = await Promise.all([loadParts(), shellReady])
  const { app, router } = createBareApp(parts.root, parts.createRouter, i18n)
  installServices(app, router, parts.services)
  await showApp(app, router)
  parts.run?.(app, router)
}
