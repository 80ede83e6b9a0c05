import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { installNotices } from '@/design-system/installNotices'
import type { AppI18n } from '@/i18n'
import { afterFirstPaint } from '@/core/afterFirstPaint'
import type { AppParts } from './appParts'
import { createBareApp, showApp } from './createBareApp'
import { cordovaReady } from './device/cordovaReady'
import { installServices } from './services'

/** Creates the app for a signed-in user, and shows it once Cordova and the user's details are ready. */
export async function createShellApp(parts: AppParts, i18n: AppI18n, user: Promise<void>): Promise<void> {
  await cordovaReady
  const app = createBareApp(parts.root, i18n)
  installServices(app, parts.services)

  // The routes' paths are in the user's language, so the router has to wait for the user's details.
  await user
  const router = parts.createRouter(i18n.global)
  initErrorMonitoring(app, router)
  await showApp(app, router)
  afterFirstPaint(() => {
    installNotices(app)
    parts.run?.(app, router)
  })
}
