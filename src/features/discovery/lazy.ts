/**
 * Maps each screen's name to a function that loads its code when called.
 */
export const discoveryScreens = {
  AutomatedMatching: () => import('./matching/AutomatedMatching.vue'),
  SpecialistProfile: () => import('./profile/SpecialistProfile.vue'),
  SpecialistSearch: () => import('./search/SpecialistSearch.vue'),
}
