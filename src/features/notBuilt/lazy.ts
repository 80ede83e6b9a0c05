/**
 * Imports the placeholder screen only when this function is called.
 */
export const notBuiltScreen = () => import('./NotBuiltYet.vue')
