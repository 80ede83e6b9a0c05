/**
 * The dynamic import defers loading the wizard's component until `GetHelp` is called.
 */
export const getHelpScreens = {
  GetHelp: () => import('./GetHelp.vue'),
}
