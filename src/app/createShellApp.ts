import type { App, Component, Plugin } from 'vue'
import type { Router } from 'vue-router'
import type { Translator } from '@/core/sharedInstances'
import { createBareApp, showApp } from './createBareApp'
import { shellReady } from './device/shellReady'
import { installServices } from './services'
import type { AppI18n } from './translator'

/** What sets an app apart. Each is fetched only where it is used. */
export interface AppParts {
  root: Component
  createRouter: (translator: Translator) => Router
  /** Services that only this app has. */
  services?: Plugin[]
  /** What runs beside the screens once they show. */
  run?: (app: App, router: Router) => void
}

/** Builds an app for a signed-in user and shows it as soon as the phone's shell is ready. */
export async function createShellApp(
  load: () => Promise<{ default: AppParts }>,
  i18n: AppI18n,
): Promise<void> {
  const [{ default: parts }] = await Promise.all([load(), shellReady])
  const { app, router } = createBareApp(parts.root, parts.createRouter, i18n)
  installServices(app, router, parts.services)
  await showApp(app, router)
  parts.run?.(app, router)
}
