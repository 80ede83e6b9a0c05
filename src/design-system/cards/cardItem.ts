import { decodeHtmlEntities, stripTags } from '@/core/formats/text'

interface StoredPicture {
  source_url: string
}

/** Content that a card can show, such as an article or a test, as the back end sends it. */
export interface CardItem {
  title: string
  /** The item's text, with markup. */
  content?: string
  slug?: string
  image?: { src?: string; sizes?: { medium_large?: StoredPicture; full?: StoredPicture } }
}

export function coverAddress({ image }: Pick<CardItem, 'image'>): string | undefined {
  return image?.sizes?.medium_large?.source_url || image?.sizes?.full?.source_url || image?.src || undefined
}

const EXCERPT_LENGTH = 150

export function excerpt({ content }: CardItem): string {
  return [...decodeHtmlEntities(stripTags(content))].slice(0, EXCERPT_LENGTH).join('')
}
