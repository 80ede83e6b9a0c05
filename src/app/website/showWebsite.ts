import { Screen } from 'quasar'
import { createApp, createSSRApp } from 'vue'
import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { installNotices } from '@/design-system/installNotices'
import { finishLogOut } from '@/features/accounts'
import { loadTexts, type AppI18n } from '@/i18n'
import { countVisit } from '../countVisit'
import { showApp } from '../createBareApp'
import { openStore } from '../services'
import { visitorLocale } from '../visitorLocale'
import { assumeScreen } from './assumedScreen'
import { createWebsite } from './createWebsite'
import { takeOver, takeOverHead } from './handOver/take'

/** Opens a public page, for visitors and for those who are signed in. */
export async function showWebsite(i18n: AppI18n): Promise<void> {
  const locale = visitorLocale()
  i18n.global.locale.value = locale
  const store = openStore()
  const drawnHead = takeOver(store)
  await Promise.all([loadTexts([locale]), finishLogOut()])

  const { app, router } = createWebsite(i18n, { create: drawnHead ? createSSRApp : createApp })
  installNotices(app)
  initErrorMonitoring(app, router)
  if (drawnHead) {
    assumeScreen(Screen, document.body.classList.contains('desktop'))
    const stop = router.afterEach(() => {
      stop()
      takeOverHead(store, drawnHead)
    })
  }
  await showApp(app, router)
  if (drawnHead) (app.config.globalProperties.$q as { onSSRHydrated?: () => void }).onSSRHydrated?.()
  countVisit(app)
}
