/**
 * The page's code is loaded only when `VideoSession` is called.
 */
export const videoSessionScreens = {
  VideoSession: () => import('./VideoSessionPage.vue'),
}
