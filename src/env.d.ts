/// <reference types="vite/client" />

declare module '*.vue' {
  import type { DefineComponent } from 'vue'
  // To plain TypeScript, an imported component has this general type.
  const component: DefineComponent
  export default component
}
