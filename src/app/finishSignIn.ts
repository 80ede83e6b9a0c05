import type { App } from 'vue'
import type { RouteLocationNormalized, Router } from 'vue-router'
import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { getStore } from '@/core/sharedInstances'
import { installNotices } from '@/design-system/installNotices'
import { connectPhone } from './connectPhone'
import { installServices } from './services'

/** Installs the services of the sign-in pages. The login form is shown before they are loaded. */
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
