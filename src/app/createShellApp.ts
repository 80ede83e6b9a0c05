import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { installNotices } from '@/design-system/installNotices'
import type { AppI18n } from '@/i18n'
import { afterFirstPaint } from '@/core/afterFirstPaint'
import type { AppParts } from './appParts'
import { createBareApp, showApp } from './createBareApp'
import { shellReady } from './device/shellReady'
import { installServices } from './services'

/** Builds the app for a signed-in user while `user` loads, and shows it as soon as that and the shell are ready. */
export async function createShellApp(parts: AppParts, i18n: AppI18n, user: Promise<void>): Promise<void> {
  await shellReady
  const app = createBareApp(parts.root, i18n)
  installServices(app, parts.services)

  // The routes are written in the user's language.
  await user
  const router = parts.createRouter(i18n.global)
  initErrorMonitoring(app, router)
  await showApp(app, router)
  afterFirstPaint(() => {
    installNotices(app)
    parts.run?.(app, router)
  })
}
