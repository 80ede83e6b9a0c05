/*
 * Imports each screen and the customer dialog on demand, so their code isn't loaded before it is
 * needed.
 */
import { lazyDialog } from '@/design-system/lazyDialog'

export const clientsAndReviewsScreens = {
  ClientsAndReviews: () => import('./ClientsAndReviews.vue'),
  ClientsTable: () => import('./clients/ClientsTable.vue'),
  SpecialistReviews: () => import('./reviews/SpecialistReviews.vue'),
}

export const DialogCustomerInfo = lazyDialog(() => import('./clients/DialogCustomerInfo.vue'))
