import { lazyDialog } from '@/design-system/lazyDialog'

/** Keep these dialogs mounted after closing: they emit "add-benefits" when a request that is still running succeeds. */
export const ClaimBenefits = lazyDialog(() => import('./claim/ClaimBenefits.vue'))
export const BuyCorvaneSubscription = lazyDialog(() => import('./purchase/BuyCorvaneSubscription.vue'))
