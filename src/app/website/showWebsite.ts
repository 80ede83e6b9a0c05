import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { installNotices } from '@/design-system/installNotices'
import { loadTexts, type AppI18n } from '@/i18n'
import { createBareApp, showApp } from '../createBareApp'
import { createWebsiteRouter } from '../router/website'
import { installServices } from '../services'
import { visitorLocale } from '../visitorLocale'
import WebsiteRoot from './WebsiteRoot.vue'

/** Opens a public page, for visitors and for those who are signed in. */
export async function showWebsite(i18n: AppI18n): Promise<void> {
  const locale = visitorLocale()
  i18n.global.locale.value = locale
  await loadTexts([locale])
  const app = createBareApp(WebsiteRoot, i18n)
  installServices(app)
  installNotices(app)
  const router = createWebsiteRouter(i18n.global)
  initErrorMonitoring(app, router)
  await showApp(app, router)
}
