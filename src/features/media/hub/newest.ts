/*
 * Picks the first item of each list and sorts these by date, so each list must start with its
 * newest item.
 */
import { blogPostToMedia } from '@/core/media'
import type { LatestContent, MediaItem, MediaType } from '@/types/mediaEpisode'

/**
 * An item without dates counts as one from 1970 and comes last.
 */
const timeOf = ({ modified, publishDate }: MediaItem) => new Date(modified || publishDate || 0).getTime()

/** Returns the latest podcast, video and article, sorted from new to old. */
export function newestOfEach({ blog, watch, podcasts }: LatestContent) {
  const newest: [MediaType, MediaItem | undefined][] = [
    ['PODCAST', podcasts[0]],
    ['WATCH', watch[0]],
    ['READ', blog.items[0] && blogPostToMedia(blog.items[0])],
  ]
  return newest
    .flatMap(([type, media]) => (media ? { type, media } : []))
    .sort((one, other) => timeOf(other.media) - timeOf(one.media))
}
