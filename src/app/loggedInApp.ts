import { helpRequestNotices } from '@/core/notificationsHelper'
import type { AppParts } from './createShellApp'
import LoggedInRoot from './LoggedInRoot.vue'
import { createLoggedInRouter } from './router/loggedIn'

export default {
  root: LoggedInRoot,
  createRouter: createLoggedInRouter,
  services: [helpRequestNotices],
} satisfies AppParts
