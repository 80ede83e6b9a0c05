/** One way to get help, as a card of a partner's home. */
export interface ServiceCard {
  /** The picture. */
  src: string
  alt: string
  title: string
  /** A text of the catalogs that may hold markup, and what is filled into it. */
  text?: { path: string; values?: Record<string, string> }
  extraText?: string
  /** A section's id with `samePageRoute`, else the path after the language. */
  href?: string
  /** Scrolls to the section; without one the card only informs. */
  samePageRoute?: boolean
  /** The path opens as a page of its own. */
  onWebsite?: boolean
  routeName?: string
  onClick?: () => void
  dataTst: string
}
