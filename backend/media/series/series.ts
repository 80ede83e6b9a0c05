import type { MediaGuest } from '@/types/mediaGuest'
import type { LocaleText } from '../../server/localeText'
import type { Recording } from '../streams'

export interface SeriesSeed {
  type: 'PODCAST' | 'WATCH' | 'SELF-HELP'
  slug: string
  title: LocaleText
  /** Markup. */
  description?: LocaleText
  /** What the service calls the kind of its episodes. */
  kind?: string
  /** How many days ago the first one appeared, and how many days lie between two. */
  start: number
  rhythm: number
  /** In the order of their appearance. */
  episodes: EpisodeSeed[]
}

export interface EpisodeSeed {
  slug: string
  title: LocaleText
  summary?: LocaleText
  /** A line is a paragraph, in an exercise a step. */
  text?: LocaleText
  recording: Recording
  season?: number
  /** A specialist by the slug of the profile, or somebody who has none. */
  guests?: (string | MediaGuest)[]
  /** A figure of our drawings that tells what it is about. */
  about: string
}
