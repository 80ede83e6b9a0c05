import { lazyDialog } from '@/design-system/lazyDialog'

/** Both emit "add-benefits" once there are new ones, also when they were closed meanwhile: keep them mounted. */
export const ClaimBenefits = lazyDialog(() => import('./claim/ClaimBenefits.vue'))
export const BuyCorvaneSubscription = lazyDialog(() => import('./purchase/BuyCorvaneSubscription.vue'))
