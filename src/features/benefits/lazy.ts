import { defineAsyncComponent } from 'vue'

/** Both emit "add-benefits" once there are new ones, also when they were closed meanwhile: keep them mounted. */
export const ClaimBenefits = defineAsyncComponent(() => import('./claim/ClaimBenefits.vue'))
export const BuyCorvaneSubscription = defineAsyncComponent(
  () => import('./purchase/BuyCorvaneSubscription.vue'),
)
