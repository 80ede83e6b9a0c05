import 'vue-router'

declare module 'vue-router' {
  interface RouteMeta {
    pageTitle?: string
    /** Of a tab: its card on the settings page, in the page's order. */
    title?: string
    icon?: { name: string; color: string }
    infoText?: string
    dataTst?: string
    button?: 'save' | 'add' | null
    keepsWords?: boolean
    /** The page starts under the header; its first section has the class "q-page-container__first-section". */
    headerOverlap?: boolean
    /** The tab lays out its own scrolling. */
    noScroll?: boolean
  }
}
