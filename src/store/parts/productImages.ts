import { config } from '@/core/config'
import type { HelpStoreImage } from '@/types/product'

/** A product or a category whose picture has an address. */
export function withImageAddress<Entry extends { image?: HelpStoreImage }>(entry: Entry): Entry {
  const { image } = entry
  if (!image?.uploadedSrc) return entry
  const src = config.APP_BASE_PATH + config.MODULE_PATHS.PRODUCTS_ASSETS + image.uploadedSrc
  return { ...entry, image: { ...image, src } }
}
