import type { RouteRecordRaw } from 'vue-router'
import { landingPages } from '@/features/landing-pages'

const therapy = 'servicii/psihoterapie'

/** Romanian pages to which mails, search engines and the services menu lead. They answer below every language. */
export const landingRoutes: RouteRecordRaw[] = [
  { path: therapy, name: 'psichotherapy-service-lp', component: landingPages.PsychotherapyService },
  {
    path: `${therapy}/psihoterapie-individuala`,
    name: 'individual-therapy-lp',
    component: landingPages.IndividualTherapy,
  },
  { path: `${therapy}/terapie-de-cuplu`, name: 'couple-therapy-lp', component: landingPages.CoupleTherapy },
  { path: `${therapy}/terapie-de-familie`, name: 'family-therapy-lp', component: landingPages.FamilyTherapy },
  { path: `${therapy}/terapie-rapida`, name: 'fast-therapy-lp', component: landingPages.FastTherapy },
  { path: 'zurirovov', name: 'zurirovov-lp', component: landingPages.AssessmentOffer },
  { path: 'nutrition-package', name: 'nutrition-package-lp', component: landingPages.NutritionPackage },
  {
    path: 'personalized-nutrition-plan',
    name: 'personalized-nutrition-plan-lp',
    component: landingPages.NutritionPlan,
  },
  { path: 'xmas-2023', name: 'xmas-2023-lp', component: landingPages.WinterHolidays },
  { path: 'black-friday-2023', name: 'black-friday-2023-lp', component: landingPages.BlackFriday },
  { path: 'zarbo-april-2024', name: 'zarbo-april-2024-lp', component: landingPages.ZarboApril },
  { path: 'zarbo-spring', name: 'zarbo-spring-lp', component: landingPages.ZarboSpring },
  { path: 'health-board-2024', name: 'health-board-2024-lp', component: landingPages.AprilBoard },
  {
    path: 'mental-health-board-march',
    name: 'mental-health-board-march-lp',
    component: landingPages.MarchBoard,
  },
]
