import { installNotices } from '@/design-system/installNotices'
import type { AppI18n } from '@/i18n'
import { afterPaint } from './afterPaint'
import type { AppParts } from './appParts'
import { createBareApp, showApp } from './createBareApp'
import { shellReady } from './device/shellReady'
import { installServices } from './services'

/** Builds the app for a signed-in user and shows it as soon as the phone's shell is ready. */
export async function createShellApp(parts: AppParts, i18n: AppI18n): Promise<void> {
  await shellReady
  const { app, router } = createBareApp(parts.root, parts.createRouter, i18n)
  installServices(app, router, parts.services)
  await showApp(app, router)
  afterPaint(() => {
    installNotices(app)
    parts.run?.(app, router)
  })
}
