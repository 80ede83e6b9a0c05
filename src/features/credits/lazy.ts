import { defineAsyncComponent } from 'vue'

/** The user's wallet: credit, referral code, vouchers and cashing out. */
export const ReferralWidget = defineAsyncComponent(() => import('./ReferralWidget.vue'))
export const ShareProfilePopup = defineAsyncComponent(() => import('./sharing/ShareProfilePopup.vue'))
