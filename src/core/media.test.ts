/*
 * Checks how media are presented: durations, guest photos, labels, and blog posts converted to
 * media items. The label tests install their texts first, because `mediaLabels` looks them up at
 * each call.
 */
import { expect, it } from 'vitest'
import type { BlogPost } from '@/types/blogPost'
import { useTexts } from '../../tests/support/core'
import { config } from './config'
import {
  blogPostToMedia,
  engagementAssetUrl,
  formatMediaDuration,
  mediaGuestPhotoUrl,
  mediaLabels,
} from './media'
import { defaultUserIcon } from './pictures'

// Seconds are rounded down to minutes, but never below one. A part that is zero is left out, so
// 3600 gives "1h" without minutes.
it.each([
  [0, '1min'],
  [59, '1min'],
  [150, '2min'],
  [3600, '1h'],
  [3660, '1h 1min'],
  [7199, '1h 59min'],
  [undefined, ''],
])('%s seconds are shown as "%s"', (seconds, text) => expect(formatMediaDuration(seconds)).toBe(text))

it("prefers a guest's profile photo, and uses the default icon if there is no photo", () => {
  const profileImage = { fileName: 'a.jpg' }
  // The guest has both kinds of photo here, and `pemixAvatarId` wins over `profileImage`.
  expect(mediaGuestPhotoUrl({ name: '', pemixAvatarId: '7', profileImage })).toBe(
    `${config.APP_BASE_PATH}/rest/public/call/getPhoto/7`,
  )
  expect(mediaGuestPhotoUrl({ name: '', profileImage })).toBe(engagementAssetUrl('a.jpg'))
  expect(mediaGuestPhotoUrl({ name: '' })).toBe(defaultUserIcon)
})

it('labels a media item in the current language', () => {
  const texts = (podcast: string) => ({
    educationHub: {
      podcast: { podcast },
      read: { article: 'Article' },
      episode: { season: 'S', episode: 'E' },
    },
  })
  const item = { season: 2, episodeNumber: 5, seriesType: 'WORKSHOP' }
  useTexts(texts('Podcast'))
  expect(mediaLabels('PODCAST', item)).toEqual(['Podcast', 'S2 - E 5'])
  // The same item has a season and an episode, but only podcasts show them. Here the series type
  // becomes the label.
  expect(mediaLabels('WATCH', item)).toEqual(['Workshop'])
  expect(mediaLabels('SELF-HELP', item)).toEqual([])
  expect(mediaLabels('READ', item)).toEqual(['Article'])
  useTexts(texts('Balado'), 'fr')
  // Without a season and an episode, the second label is empty and gets filtered out.
  expect(mediaLabels('PODCAST', {})).toEqual(['Balado'])
})

it('uses an article’s `metaTitle`, or else its `title`', () => {
  // The post has no author, so the list of guests must be empty rather than hold an undefined
  // entry.
  const post = { slug: 'a', title: 'Sleep', category: { slug: 'rest', name: 'Rest' } } as BlogPost
  expect(blogPostToMedia(post)).toMatchObject({ title: 'Sleep', seriesSlug: 'rest', guests: [] })
  expect(blogPostToMedia({ ...post, metaTitle: 'Sleep well' }).title).toBe('Sleep well')
})
