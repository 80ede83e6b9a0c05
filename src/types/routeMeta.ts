import 'vue-router'

/** A page's title is translated once, when the router is built; a tab's texts whenever they are read. */
declare module 'vue-router' {
  interface RouteMeta {
    pageTitle?: string
    /** Of a tab: its card on the settings page, in the page's order. */
    title?: string
    icon?: { name: string; color: string }
    infoText?: string
    dataTst?: string
    /** The page starts under the header; its first section has the class "q-page-container__first-section". */
    headerOverlap?: boolean
    /** The tab lays out its own scrolling. */
    noScroll?: boolean
  }
}
