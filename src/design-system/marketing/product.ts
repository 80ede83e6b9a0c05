import { decodeHtmlEntities } from '@/core/formats/text'
import type { HelpStoreProduct } from '@/types/product'

export interface ShownSpecialist {
  name?: string
  src?: string
  avatarId?: string | number
}

/** The fields of a product that its card shows. */
export interface ShownProduct {
  title: string
  slug: string
  category?: { slug: string }
  image?: { src?: string; alt?: string }
  src?: string
  /** `bg` is the colour behind the picture, and `circleBg` the name of the colour of a circle at its lower edge. */
  bg?: string
  circleBg?: string
  class?: string
  specialists?: ShownSpecialist[]
}

/** Converts a product for `ProductCard`. Some products have a `name` instead of a `title`. */
export const shownProduct = (product: HelpStoreProduct): ShownProduct => ({
  ...product,
  title: decodeHtmlEntities(product.title ?? product.name),
  slug: product.slug ?? '',
})
