import type { Place } from '../../files/places'
import type { LocaleText } from '../../server/localeText'
import type { tags } from './tags'

/** An article's picture: the name of a scene, and of the things that are drawn in it. */
export type Cover = [Place, ...figures: string[]]

export interface Article {
  /** The id by which other records refer to the article. */
  id: number
  slug: string
  /** The slug of a specialist's profile. */
  author?: string
  /** How many days ago it appeared. */
  age: number
  tags: (keyof typeof tags)[]
  title: LocaleText
  /** Two sentences at most. */
  excerpt?: LocaleText
  /** Not shown if the article has no excerpt. */
  cover?: Cover
  /** The article's text, with the marks that `articleMarkup` turns into HTML. */
  text: LocaleText
  /** A draft can only be seen in its preview. */
  isDraft?: boolean
}
