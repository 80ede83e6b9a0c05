/** An entry of a landing page's menu; it scrolls to a section of the page. */
export interface LandingMenuItem {
  /** The section's element id. */
  href: string
  label: string
  /** CSS classes by which the tag manager recognises the entry. */
  class?: string | string[]
  /** Shows the entry as a filled button in the header, instead of a link. */
  button?: boolean
}
