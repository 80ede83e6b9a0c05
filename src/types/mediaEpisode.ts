import type { BlogImage, BlogPostPage } from './blogPost'
import type { MediaGuest } from './mediaGuest'

/** A podcast, a video, a self-help exercise or an article. */
export type MediaType = 'PODCAST' | 'WATCH' | 'SELF-HELP' | 'READ'

/** An episode of a podcast, a video or a self-help exercise. */
export interface MediaEpisode {
  uuid: string
  slug: string
  /** May hold character entities. */
  title: string
  /** Markup. */
  summary?: string
  description?: string
  metaDescription?: string
  /** A file name among the media assets. */
  coverImage?: string
  image?: BlogImage
  seriesSlug?: string
  seriesTitle?: string
  seriesType?: string
  season?: number
  episodeNumber?: number
  durationSeconds?: number
  publishDate?: string
  modified?: string
  watched?: boolean
  /** Where the viewer stopped, in seconds. */
  viewTime?: number | string
  streamUrl?: string
  guests?: MediaGuest[]
}

/** What a card shows: an episode, an article in the shape of one, or an article as the blog sends it. */
export interface MediaItem extends Omit<MediaEpisode, 'uuid'> {
  uuid?: string
  /** Only the blog's articles have one; in the shape of an episode, it is the series. */
  category?: { slug: string }
}

/** A page of episodes; `total` counts those of all pages. */
export interface MediaEpisodePage {
  items: MediaEpisode[]
  total: number
}

/** A podcast, a group of videos or a category of exercises. */
export interface MediaSeries {
  slug: string
  title: string
  /** Markup. */
  description?: string
  episodes?: MediaEpisode[]
}

/** The newest of each kind. */
export interface LatestContent {
  blog: BlogPostPage
  watch: MediaEpisode[]
  podcasts: MediaEpisode[]
}

/** What happened in the player, as the back end is told. */
export interface MediaEpisodeEvent {
  mediaEpisodeUuid: string
  eventName: string
  /** The position in seconds, as a text. */
  value: string
}
