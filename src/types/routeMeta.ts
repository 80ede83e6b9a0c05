import 'vue-router'

declare module 'vue-router' {
  interface RouteMeta {
    pageTitle?: string
    /** Routes of profile tabs have a card on the settings page, which shows their title, icon and text. */
    title?: string
    icon?: { name: string; color: string }
    infoText?: string
    dataTst?: string
    button?: 'save' | 'add' | null
    keepsChanges?: boolean
    /** The page starts behind the header. Its first section needs the class "q-page-container__first-section". */
    headerOverlap?: boolean
    /** The tab fills the height of the page and scrolls its own content. */
    noScroll?: boolean
  }
}
