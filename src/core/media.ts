import type { BlogPost } from '@/types/blogPost'
import type { MediaEpisode, MediaItem, MediaType } from '@/types/mediaEpisode'
import type { MediaGuest } from '@/types/mediaGuest'
import { userImageUrl } from './catalogs'
import { config } from './config'
import { formatDateValue } from './formats/dates'
import { defaultUserIcon } from './pictures'
import { apiPath } from './requests/apiPath'
import { getI18n } from './sharedInstances'

/** Formats a duration as "1h 5min". The shortest text is "1min". */
export function formatMediaDuration(seconds?: number): string {
  if (seconds === undefined || seconds === null) return ''
  const minutes = Math.max(Math.floor(seconds / 60), 1)
  const hours = Math.floor(minutes / 60)
  const rest = minutes % 60
  return [hours && `${hours}h`, rest && `${rest}min`].filter(Boolean).join(' ')
}

export const formatMediaDate = (value: string | number | Date): string =>
  formatDateValue(value, 'DD MMM YYYY')

export const engagementAssetUrl = (fileName: string): string =>
  config.APP_BASE_PATH + config.MODULE_PATHS.ENGAGEMENT_ASSETS + apiPath`/${fileName}`

/** The URL of a guest's photo, or of the default icon for guests without one. */
export function mediaGuestPhotoUrl({ pemixAvatarId, profileImage }: MediaGuest): string {
  if (pemixAvatarId) return userImageUrl(apiPath`/public/call/getPhoto/${pemixAvatarId}`)
  return profileImage?.fileName ? engagementAssetUrl(profileImage.fileName) : defaultUserIcon
}

/** Returns a function that gives articles these HTML attributes for search engines. Other media get none. */
const ifArticle =
  <Attributes extends object>(attributes: Attributes) =>
  (type: MediaType): Partial<Attributes> =>
    type === 'READ' ? attributes : {}

export const headlineAttributes = ifArticle({ itemprop: 'headline' })
export const imageAttributes = ifArticle({ itemprop: 'image' })
export const articleBodyAttributes = ifArticle({
  itemtype: 'https://schema.org/Article',
  itemprop: 'articleBody',
})

export function mediaTypeLabel(type: MediaType): string | undefined {
  const { t } = getI18n()
  if (type === 'PODCAST') return t('educationHub.podcast.podcast')
  if (type === 'READ') return t('educationHub.read.article')
}

/** A label such as "S2 - Episode 5". */
export function seasonLabel({ season, episodeNumber }: Pick<MediaEpisode, 'season' | 'episodeNumber'>) {
  const { t } = getI18n()
  return `${t('educationHub.episode.season')}${season} - ${t('educationHub.episode.episode')} ${episodeNumber}`
}

/** The labels that are shown on top of an item's picture. */
export function mediaLabels(type: MediaType, item: Partial<MediaItem>): string[] {
  const { season, episodeNumber, seriesType = '' } = item
  const labels = [
    mediaTypeLabel(type) ?? '',
    type === 'PODCAST' && season && episodeNumber ? seasonLabel(item) : '',
    type === 'WATCH' ? seriesType.charAt(0).toUpperCase() + seriesType.slice(1).toLowerCase() : '',
  ]
  return labels.filter(Boolean)
}

/** Converts a blog post to a media item, so that the same cards can show posts and episodes. */
export const blogPostToMedia = (post: BlogPost): MediaItem => ({
  slug: post.slug,
  title: post.metaTitle || post.title,
  description: post.metaDescription,
  summary: post.excerpt,
  image: post.image,
  seriesSlug: post.category?.slug,
  seriesTitle: post.category?.name,
  publishDate: post.date,
  modified: post.modified,
  guests: post.author ? [post.author] : [],
})
