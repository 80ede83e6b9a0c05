import { defineAsyncComponent } from 'vue'
import { lazyDialog } from '@/design-system/lazyDialog'

/** The user's wallet: credit, referral code, vouchers and cashing out. */
export const ReferralWidget = lazyDialog(() => import('./ReferralWidget.vue'))
export const ShareProfilePopup = defineAsyncComponent(() => import('./sharing/ShareProfilePopup.vue'))
