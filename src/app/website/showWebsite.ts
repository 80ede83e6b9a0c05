import { createApp, createSSRApp } from 'vue'
import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { languagePacks } from '@/design-system/locales'
import { installNotices } from '@/design-system/installNotices'
import { finishLogOut } from '@/features/accounts'
import { loadTexts, type AppI18n } from '@/i18n'
import { countVisit } from '../countVisit'
import { showApp } from '../createBareApp'
import { openStore } from '../services'
import { visitorLocale } from '../visitorLocale'
import { createWebsite } from './createWebsite'
import { startHydration } from './hydration/hydrate'

/** Starts the app for the website's public pages. If the server has rendered the page, the app hydrates it. */
export async function showWebsite(i18n: AppI18n): Promise<void> {
  const locale = visitorLocale()
  i18n.global.locale.value = locale
  const store = openStore()
  // This request is sent before hydration begins, because hydration holds back all others, and waits for this one.
  const logOut = finishLogOut()
  const hydration = startHydration(store)
  // The server's page also contains texts of Quasar's own components, so hydration needs these texts, too.
  const quasarTexts = languagePacks[locale]?.().catch(console.error)
  await Promise.all([loadTexts([locale]), quasarTexts, logOut, hydration?.loadScripts()])

  const { app, router } = createWebsite(i18n, { create: hydration ? createSSRApp : createApp })
  // The router has just set this to "manual". Then a reload, or Back from another site, would lead to the top of the page.
  history.scrollRestoration = 'auto'
  installNotices(app)
  initErrorMonitoring(app, router)
  hydration?.prepare(router)
  await showApp(app, router)
  await hydration?.finish(app)
  countVisit(app)
}
