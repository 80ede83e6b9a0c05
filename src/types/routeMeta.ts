import 'vue-router'

/** Texts are translated once, when the router is built. */
declare module 'vue-router' {
  interface RouteMeta {
    pageTitle?: string
    /** Of a tab: its card on the settings page, in the page's order. */
    title?: string
    icon?: { name: string; color: string }
    infoText?: string
    dataTst?: string
    /** The tab lays out its own scrolling. */
    noScroll?: boolean
  }
}
