import { config } from '@/core/config'
import type { HelpStoreImage } from '@/types/product'

/** Adds the address (`src`) of the picture that was uploaded for a product or a category. */
export function withImageAddress<Entry extends { image?: HelpStoreImage }>(entry: Entry): Entry {
  const { image } = entry
  if (!image?.uploadedSrc) return entry
  const src = config.APP_BASE_PATH + config.MODULE_PATHS.PRODUCTS_ASSETS + image.uploadedSrc
  return { ...entry, image: { ...image, src } }
}
