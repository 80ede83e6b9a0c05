/**
 * Defers loading the booking page until its function is called.
 */
export const bookingScreens = {
  BookingPage: () => import('./BookingPage.vue'),
}
