/** A company or a clinic that pays for a client's benefits. */
export interface SponsorRow {
  id?: number
  /** Code of the company or clinic. `getCompanyByCode` returns further details about it, such as its logos. */
  code?: string
  name?: string
  /** Path of the logo, relative to the website's public assets. */
  storeLogo?: string
}

/** A benefit that a company offers its employees. It links to web addresses, "tel:" numbers or paths of the website. */
export interface BenefitOffer {
  /** Path of the icon, relative to the website's public assets. */
  icon?: string
  title?: string
  description?: string
  ctaLabel?: string
  ctaUrl?: string
  '2ndCtaLabel'?: string
  '2ndCtaUrl'?: string
}

export interface CampaignVoucher {
  id: string
  /** Paths of the images, relative to the website's public assets. */
  imageUrl: string
  imageUrlMobile: string
  voucherCode?: string
  /** Shown as the headline. */
  description: string
  /** In RON. */
  voucherValue?: number
  /** Last day on which the voucher is valid, as "YYYY-MM-DD". */
  expirationDate?: string
  destinationUrl?: string
}
