/*
 * Describes the signed-in app: its root, router, early loading and services, and what `run` starts
 * on the given app and router. The website counts visits and manages the page head, while other
 * builds connect to the phone's functions. Both then watch the session.
 */
import { isWebsite } from '@/core/build'
import { isCardPage } from '@/core/navigation/page'
import { startSessionWatch } from '@/core/navigation/sessionEnd'
import { helpRequestNotices } from '@/core/notices/helpRequestNotices'
import { checkNps } from '@/features/survey'
import type { AppParts } from './appParts'
import { connectPhone } from './connectPhone'
import { countVisit } from './countVisit'
import { installBackButton } from './device/backButton'
import { installDownloadOpener } from './device/downloads'
import RootWrapper from './RootWrapper.vue'
import { checkTermsEarly, showsResult } from './router/guard'
import { createLoggedInRouter, fetchScreen } from './router/loggedIn'
import { usePageHead } from './website/usePageHead'

export default {
  root: RootWrapper,
  createRouter: createLoggedInRouter,
  fetchScreen,
  prefetch: checkTermsEarly,
  services: [helpRequestNotices],
  run(app, router) {
    if (isWebsite) {
      countVisit(app)
      // The context lets the composable inject what was provided to the app, although no component
      // is being set up.
      app.runWithContext(usePageHead)
    } else {
      connectPhone(app)
      installDownloadOpener()
      installBackButton(router, app.config.globalProperties.$pemixRoute)
    }
    startSessionWatch()
    // A survey would cover a card page or a test's result, so none is offered there. Nothing waits
    // for the check.
    if (!isCardPage() && !showsResult(router.currentRoute.value)) void checkNps()
  },
} satisfies AppParts
