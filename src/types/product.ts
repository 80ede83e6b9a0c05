import type { PartnerLogo } from './partnerLogo'

/** A topic for which specialists offer sessions. */
export interface HelpStoreProduct {
  id?: number
  uuid?: string
  slug?: string
  title?: string
  /** Where there is no `title`. */
  name?: string
  /** Markup. */
  content?: string
  metaDescription?: string
  image?: HelpStoreImage
  category?: { slug: string }
  /** By which the search finds the product's specialists. */
  parentUuid?: string
  specialists?: ProductSpecialist[]
  /** Locale to the product's path in that locale. */
  canonical?: Record<string, string>
  /** Logos of the partner company on whose site it is shown; added by the app. */
  companyLogo?: PartnerLogo[]
  /** 404 when there is no such product. */
  status?: number | string
}

/** A field of products. */
export interface HelpStoreCategory {
  code: string
  slug?: string
  title?: string
  /** Markup. */
  content?: string
  metaDescription?: string
  image?: HelpStoreImage
  visibleHelpstore: boolean
}

export interface HelpStoreImage {
  /** Where the back end keeps it. */
  uploadedSrc?: string
  /** Its address; added by the app. */
  src?: string
  title?: string
  alt?: string
  alt_text?: string
  sizes?: Partial<Record<'landscape-desktop' | 'medium_large' | 'full', { source_url: string }>>
}

export interface ProductSpecialist {
  name: string
  /** The photo's key. */
  avatarId?: string
  specialty?: string
  rating?: number
  ratingCount?: number
}

/** `total` counts what is on all pages. */
export interface ProductList {
  items: HelpStoreProduct[]
  total?: number
  /** The code of the company whose whole list it is a page of. */
  listOf?: string
  companyLogo?: PartnerLogo[]
}
