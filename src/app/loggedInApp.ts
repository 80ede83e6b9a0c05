import { startSessionWatch } from '@/core/navigation'
import { helpRequestNotices } from '@/core/notificationsHelper'
import { checkNps } from '@/features/survey'
import { connectPhone } from './connectPhone'
import type { AppParts } from './createShellApp'
import { installBackButton } from './device/backButton'
import { installDownloadOpener } from './device/downloads'
import RootWrapper from './RootWrapper.vue'
import { createLoggedInRouter } from './router/loggedIn'

export default {
  root: RootWrapper,
  createRouter: createLoggedInRouter,
  services: [helpRequestNotices],
  run(app, router) {
    connectPhone(app, 'generic.dashboard')
    installDownloadOpener()
    startSessionWatch()
    installBackButton(router, app.config.globalProperties.$pemixRoute)
    void checkNps()
  },
} satisfies AppParts
