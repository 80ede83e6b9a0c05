import type { BlogImage, BlogPostPage } from './blogPost'
import type { MediaGuest } from './mediaGuest'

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
