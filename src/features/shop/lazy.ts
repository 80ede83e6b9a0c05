/**
 * The code of each screen is imported only when its function is called.
 */
export const shopScreens = {
  PsychotherapySubscriptions: () => import('./offers/PsychotherapySubscriptions.vue'),
  SpecialistStore: () => import('./packs/SpecialistStore.vue'),
  VouchersShop: () => import('./offers/VouchersShop.vue'),
}
