import type { Place } from '../../files/places'
import type { LocaleText } from '../../server/localeText'
import type { tags } from './tags'

/** A place, and the shared figures that stand in it. */
export type Cover = [Place, ...figures: string[]]

/** An article of the blog as its author has written it. */
export interface Article {
  /** Other records name the article by it. */
  id: number
  slug: string
  /** The slug of a specialist's profile. */
  author?: string
  /** How many days ago it appeared. */
  age: number
  tags: (keyof typeof tags)[]
  title: LocaleText
  /** Two sentences at most. One without it has no picture and no texts for search engines either. */
  excerpt?: LocaleText
  /** Drawn on its cover. */
  cover?: Cover
  /** In the marks that `articleMarkup` knows. */
  text: LocaleText
  /** Only its preview shows it. */
  isDraft?: boolean
}
