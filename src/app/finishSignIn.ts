import type { App } from 'vue'
import type { Router } from 'vue-router'
import { initErrorMonitoring } from '@/core/monitoring/errorMonitoring'
import { installNotices } from '@/design-system/installNotices'
import { connectPhone } from './connectPhone'
import { installServices } from './services'

/** All that the login form can be shown without. */
export function finishSignIn(app: App, router: Router): void {
  initErrorMonitoring(app, router)
  installServices(app)
  installNotices(app)
  connectPhone(app, 'generic.login')
}
