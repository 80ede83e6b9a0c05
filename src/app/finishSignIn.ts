import type { App } from 'vue'
import type { RouteLocationNormalized, Router } from 'vue-router'
import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { getStore } from '@/core/sharedInstances'
import { installNotices } from '@/design-system/installNotices'
import { connectPhone } from './connectPhone'
import { installServices } from './services'

/** Installs everything that the sign-in pages use, but the login form can be shown without. */
export function finishSignIn(app: App, router: Router): void {
  initErrorMonitoring(app, router)
  installServices(app)
  installNotices(app)
  router.afterEach(setPageTitle)
  setPageTitle(router.currentRoute.value)
  connectPhone(app)
}

const setPageTitle = ({ meta: { pageTitle } }: RouteLocationNormalized) =>
  void getStore().dispatch('pageMeta/setMeta', { pageTitle })
