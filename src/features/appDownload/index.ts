/** Where to get the phone app: its stores, and a link by SMS. */

import { defineAsyncComponent } from 'vue'
import { isWebsite } from '@/core/build'

/** Whoever uses the phone app has it already, so there this draws nothing. */
export const SendAppDownloadLink = isWebsite
  ? defineAsyncComponent(() => import('./SendAppDownloadLink.vue'))
  : () => null

/** The app in the two stores. */
export { default as AppStoresLinks } from './AppStoresLinks.vue'
