import type { BlogImage, BlogPostPage } from './blogPost'
import type { MediaGuest } from './mediaGuest'

/** "WATCH" means a video, and "READ" an article. */
export type MediaType = 'PODCAST' | 'WATCH' | 'SELF-HELP' | 'READ'

/** An episode of a podcast, a video or a self-help exercise. */
export interface MediaEpisode {
  uuid: string
  slug: string
  /** May contain character entities, such as `&amp;`. */
  title: string
  /** HTML. */
  summary?: string
  description?: string
  metaDescription?: string
  /** File name of the cover, which `engagementAssetUrl` turns into a URL. */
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

/** What a media card can show: an episode, or an article. `blogPostToMedia` gives articles the fields of an episode. */
export interface MediaItem extends Omit<MediaEpisode, 'uuid'> {
  uuid?: string
  /** Only set for an article that `blogPostToMedia` hasn't converted. Converted articles have `seriesSlug` instead. */
  category?: { slug: string }
}

/** One page of episodes. `total` is the number of episodes on all pages. */
export interface MediaEpisodePage {
  items: MediaEpisode[]
  total: number
}

/** A podcast, a group of videos or a category of exercises. */
export interface MediaSeries {
  slug: string
  title: string
  /** HTML. */
  description?: string
  episodes?: MediaEpisode[]
}

/** The newest articles, videos and podcasts. */
export interface LatestContent {
  blog: BlogPostPage
  watch: MediaEpisode[]
  podcasts: MediaEpisode[]
}

/** Tells the back end what happened in the player, for example that it was paused. */
export interface MediaEpisodeEvent {
  mediaEpisodeUuid: string
  eventName: string
  /** The position in the episode in seconds, as a string. */
  value: string
}
