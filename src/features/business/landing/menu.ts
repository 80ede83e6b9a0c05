/** An entry of a landing page's menu; it scrolls to a section of the page. */
export interface LandingMenuItem {
  /** The section's element id. */
  href: string
  label: string
  /** For the tag manager. */
  class?: string | string[]
  /** In the header's row, a filled button in place of a link. */
  button?: boolean
}
