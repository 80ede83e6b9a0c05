import type { RouteRecordRaw } from 'vue-router'
import { landingPages } from '@/features/landing-pages'

/** Romanian pages to which mails, search engines and the services menu lead. They answer below every language. */
export const landingRoutes: RouteRecordRaw[] = [
  {
    path: 'servicii/psihoterapie/psihoterapie-individuala',
    name: 'individual-therapy-lp',
    component: landingPages.IndividualTherapy,
  },
]
