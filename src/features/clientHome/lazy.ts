/**
 * Maps the screen's name to a function that imports its component.
 */
export const clientHomeScreens = { ClientHome: () => import('./ClientHome.vue') }
