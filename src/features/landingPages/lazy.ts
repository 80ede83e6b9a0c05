/** The component of each landing page, by route name. */
export const landingPages = {
  'psichotherapy-service-lp': () => import('./therapy/PsychotherapyService.vue'),
  'individual-therapy-lp': () => import('./therapy/IndividualTherapy.vue'),
  'couple-therapy-lp': () => import('./therapy/CoupleTherapy.vue'),
  'family-therapy-lp': () => import('./therapy/FamilyTherapy.vue'),
  'fast-therapy-lp': () => import('./therapy/FastTherapy.vue'),
  'zurirovov-lp': () => import('./offers/AssessmentOffer.vue'),
  'nutrition-package-lp': () => import('./offers/NutritionPackage.vue'),
  'personalized-nutrition-plan-lp': () => import('./offers/NutritionPlan.vue'),
  'xmas-2023-lp': () => import('./campaigns/WinterHolidays.vue'),
  'black-friday-2023-lp': () => import('./campaigns/BlackFriday.vue'),
  'zarbo-april-2024-lp': () => import('./campaigns/ZarboApril.vue'),
  'zarbo-spring-lp': () => import('./campaigns/ZarboSpring.vue'),
  'health-board-2024-lp': () => import('./boards/AprilBoard.vue'),
  'mental-health-board-march-lp': () => import('./boards/MarchBoard.vue'),
}
