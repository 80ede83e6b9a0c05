/*
 * Turns a media item into the target of its card: a navigation request for an article, or a plain
 * path for the other types.
 */
import { sharedPages } from '@/core/navigation/navigation'
import type { NavigationRequest } from '@/core/navigation/pemixRoute'
import type { MediaItem, MediaType } from '@/types/mediaEpisode'

/**
 * Encodes each part by itself, so a slash inside a slug can't start a new segment. "a b" becomes
 * "/a%20b".
 */
const path = (...parts: unknown[]) => parts.map((part) => `/${encodeURIComponent(String(part))}`).join('')

/** Returns where the card of an article, a podcast, a video or an exercise leads. */
export function mediaLink(type: MediaType, item: MediaItem, locale: string): string | NavigationRequest {
  const { slug, seriesSlug, season } = item
  // These are functions so that only the link of the requested type is built.
  const links = {
    PODCAST: () => sharedPages() + path('education-hub', 'listen', seriesSlug, season, slug),
    WATCH: () => sharedPages() + path('education-hub', 'watch', seriesSlug, slug),
    'SELF-HELP': () => sharedPages() + path('self-help', seriesSlug, slug),
    READ() {
      const category = seriesSlug || item.category?.slug || ''
      return { name: 'blogPost', params: { category, slug }, fullPath: path(locale, 'blog', category, slug) }
    },
  }
  return links[type]()
}
