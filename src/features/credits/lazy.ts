/*
 * Wraps both components around dynamic imports, so that importing this module doesn't load their
 * code.
 */
import { defineAsyncComponent } from 'vue'
import { lazyDialog } from '@/design-system/lazyDialog'

export const ReferralWidget = lazyDialog(() => import('./ReferralWidget.vue'))
export const ShareProfilePopup = defineAsyncComponent(() => import('./sharing/ShareProfilePopup.vue'))
