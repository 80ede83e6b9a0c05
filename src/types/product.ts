import type { PartnerLogo } from './partnerLogo'

/** A product of the help store: a topic, such as "Depression", for which specialists offer sessions. */
export interface HelpStoreProduct {
  id?: number
  uuid?: string
  slug?: string
  title?: string
  /** Shown if there is no `title`. */
  name?: string
  /** HTML. */
  content?: string
  metaDescription?: string
  image?: HelpStoreImage
  category?: { slug: string }
  /** The product's id in the search for specialists, which doesn't use `id` or `uuid`. */
  parentUuid?: string
  specialists?: ProductSpecialist[]
  /** The product's path in each language, by locale. */
  canonical?: Record<string, string>
  /** Logos of the partner company on whose website the product is shown. */
  companyLogo?: PartnerLogo[]
  /** 404 if the product doesn't exist. */
  status?: number | string
}

export interface HelpStoreCategory {
  code: string
  slug?: string
  title?: string
  /** HTML. */
  content?: string
  metaDescription?: string
  image?: HelpStoreImage
  visibleHelpstore: boolean
}

export interface HelpStoreImage {
  /** Path of the image at the back end. */
  uploadedSrc?: string
  /** Full URL of the image, which the app builds from `uploadedSrc`. */
  src?: string
  title?: string
  alt?: string
  alt_text?: string
  sizes?: Partial<Record<'landscape-desktop' | 'medium_large' | 'full', { source_url: string }>>
}

export interface ProductSpecialist {
  name: string
  /** Key with which the photo is loaded. */
  avatarId?: string
  specialty?: string
  rating?: number
  ratingCount?: number
}

/** One page of products. `total` is the number of products on all pages. */
export interface ProductList {
  items: HelpStoreProduct[]
  total?: number
  /** The partner company's code, if it was passed to `getProducts`. */
  listOf?: string
  companyLogo?: PartnerLogo[]
}
