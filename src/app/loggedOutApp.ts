/*
 * Defines the signed-out app by its root and router alone.
 */
import type { AppParts } from './createShellApp'
import LoggedOutRoot from './LoggedOutRoot.vue'
import { createLoggedOutRouter } from './router/loggedOut'

export default { root: LoggedOutRoot, createRouter: createLoggedOutRouter } satisfies AppParts
