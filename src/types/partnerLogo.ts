/** A logo of a partner company. */
export interface PartnerLogo {
  src: string
  size: 'small' | 'large' | 'micro'
  /** The CSS class of the element around the logo. */
  style: 'default' | 'fix-tall-image' | 'smaller-logo'
  /** Shown on the member's benefit cards. */
  type?: 'store-logo'
}
