/** Links to the phone app in the app stores, and a form that sends a link by SMS. */

import { defineAsyncComponent } from 'vue'
import { isWebsite } from '@/core/build'

/** Renders nothing in the phone app, since its users already have it. */
export const SendAppDownloadLink = isWebsite
  ? defineAsyncComponent(() => import('./SendAppDownloadLink.vue'))
  : () => null

export { default as AppStoresLinks } from './AppStoresLinks.vue'
