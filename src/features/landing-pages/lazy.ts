export const landingPages = {
  IndividualTherapy: () => import('./therapy/IndividualTherapy.vue'),
}
