export interface PartnerLogo {
  src: string
  size: 'small' | 'large' | 'micro'
  /** CSS class for the element around the logo. No component uses it yet. */
  style: 'default' | 'fix-tall-image' | 'smaller-logo'
  /** Marks the logo that a client's benefit cards show. */
  type?: 'store-logo'
}
