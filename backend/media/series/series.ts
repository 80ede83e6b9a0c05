import type { MediaGuest } from '@/types/mediaGuest'
import type { LocaleText } from '../../server/localeText'
import type { Recording } from '../streams'

export interface SeriesSeed {
  type: 'PODCAST' | 'WATCH' | 'SELF-HELP'
  slug: string
  title: LocaleText
  /** The description as HTML. */
  description?: LocaleText
  /** The type of the series in the back end's replies, such as "WORKSHOP". */
  kind?: string
  /** How many days ago the first episode appeared, and how many days lie between two episodes. */
  start: number
  rhythm: number
  /** The oldest episode comes first. */
  episodes: EpisodeSeed[]
}

export interface EpisodeSeed {
  slug: string
  title: LocaleText
  summary?: LocaleText
  /** Each line becomes a paragraph, or a step if this is an exercise. */
  text?: LocaleText
  recording: Recording
  season?: number
  /** Specialists are named by the slug of their profile. Other guests have no profile. */
  guests?: (string | MediaGuest)[]
  /** The symbol that is drawn on the episode's cover, such as "heart". */
  about: string
}
