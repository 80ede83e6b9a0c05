export const landingPages = {
  CoupleTherapy: () => import('./therapy/CoupleTherapy.vue'),
  FamilyTherapy: () => import('./therapy/FamilyTherapy.vue'),
  FastTherapy: () => import('./therapy/FastTherapy.vue'),
  IndividualTherapy: () => import('./therapy/IndividualTherapy.vue'),
  PsychotherapyService: () => import('./therapy/PsychotherapyService.vue'),
}
