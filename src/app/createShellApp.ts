import { pagePath } from '@/core/navigation/page'
import type { AppI18n } from '@/i18n'
import type { AppParts } from './appParts'
import { createBareApp, showApp } from './createBareApp'
import { shellReady } from './device/shellReady'
import { installServices } from './services'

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
