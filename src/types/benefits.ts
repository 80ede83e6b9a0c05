/** A company or a clinic that pays for a client's benefits. */
export interface SponsorRow {
  id?: number
  /** The partner's code, where the app knows it. */
  code?: string
  name?: string
  /** A path among the website's public assets. */
  storeLogo?: string
}

/** One thing that a company offers its people. The addresses are those of the web, "tel:", or paths of the website. */
export interface BenefitOffer {
  /** A path among the website's public assets. */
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
  /** Paths among the website's public assets. */
  imageUrl: string
  imageUrlMobile: string
  voucherCode?: string
  /** The headline. */
  description: string
  /** RON. */
  voucherValue?: number
  /** The last day, as "YYYY-MM-DD". */
  expirationDate?: string
  destinationUrl?: string
}
