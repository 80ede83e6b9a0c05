/// <reference types="vite/client" />

declare module '*.vue' {
  import type { DefineComponent } from 'vue'
  const component: DefineComponent
  export default component
}

/**
 * Which build this is. What is imported behind a comparison with this very word stays out of the other builds; behind
 * `isMobileApp` or `isWebsite` it would be built and never fetched.
 */
declare const __BUILD_KIND__: 'mobile' | 'website' | 'admin'
