/**
 * Loads the card payment page only when the function is called.
 */
export const paymentScreens = {
  CardPayment: () => import('./card/CardPayment.vue'),
}
