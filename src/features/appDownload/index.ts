import { defineAsyncComponent } from 'vue'

/** Whoever uses the phone app has it already, so there this draws nothing. */
export const SendAppDownloadLink =
  __BUILD_KIND__ === 'website' ? defineAsyncComponent(() => import('./SendAppDownloadLink.vue')) : () => null

/** The app in the two stores. */
export { default as AppStoresLinks } from './AppStoresLinks.vue'
