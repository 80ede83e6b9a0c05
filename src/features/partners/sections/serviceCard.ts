/** A card on a partner's home page that offers one way to get help. */
export interface ServiceCard {
  src: string
  alt: string
  title: string
  /** The key of a text, which may contain markup, and the values for its placeholders. */
  text?: { path: string; values?: Record<string, string> }
  extraText?: string
  /** The id of a section if `samePageRoute` is set. Otherwise a path, without the language at its start. */
  href?: string
  /** A click scrolls to the section `href` on the same page. Without an `href`, the card can't be clicked. */
  samePageRoute?: boolean
  /** Loads the path as a new page, instead of opening it through the router. */
  onWebsite?: boolean
  routeName?: string
  onClick?: () => void
  dataTst: string
}
