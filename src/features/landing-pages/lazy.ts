/**
 * Maps each landing page to its own dynamic import, so importing this list loads none of the
 * pages, and calling an entry fetches just that page.
 */
export const landingPages = {
  AssessmentOffer: () => import('./offers/AssessmentOffer.vue'),
  CoupleTherapy: () => import('./therapy/CoupleTherapy.vue'),
  FamilyTherapy: () => import('./therapy/FamilyTherapy.vue'),
  FastTherapy: () => import('./therapy/FastTherapy.vue'),
  IndividualTherapy: () => import('./therapy/IndividualTherapy.vue'),
  NutritionPackage: () => import('./offers/NutritionPackage.vue'),
  NutritionPlan: () => import('./offers/NutritionPlan.vue'),
  PsychotherapyService: () => import('./therapy/PsychotherapyService.vue'),
}
