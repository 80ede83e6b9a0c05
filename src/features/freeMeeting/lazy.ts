/**
 * Fetches the page's code only when its function is called.
 */
export const freeMeetingScreens = {
  FreeMeeting: () => import('./FreeMeeting.vue'),
}
