import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { helpRequestNotices } from '@/core/notices/notificationsHelper'
import { installNotices } from '@/design-system/installNotices'
import { finishLogOut } from '@/features/accounts'
import { loadTexts, type AppI18n } from '@/i18n'
import { countVisit } from '../countVisit'
import { createBareApp, showApp } from '../createBareApp'
import { createWebsiteRouter } from '../router/website'
import { installServices, openStore } from '../services'
import { visitorLocale } from '../visitorLocale'
import WebsiteRoot from './WebsiteRoot.vue'

/** Opens a public page, for visitors and for those who are signed in. */
export async function showWebsite(i18n: AppI18n): Promise<void> {
  const locale = visitorLocale()
  i18n.global.locale.value = locale
  openStore()
  await Promise.all([loadTexts([locale]), finishLogOut()])

  const app = createBareApp(WebsiteRoot, i18n)
  installServices(app, [helpRequestNotices])
  installNotices(app)
  const router = createWebsiteRouter(i18n.global)
  initErrorMonitoring(app, router)
  await showApp(app, router)
  countVisit(app)
}
