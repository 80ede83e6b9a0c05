/*
 * Mounts the card with the real `pemixRoute` plugin, and checks its link, picture and texts. The
 * cases start from one shared item and change only the fields that they are about.
 */
import { expect, it } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import { engagementAssetUrl } from '@/core/media'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import type { MediaItem, MediaType } from '@/types/mediaEpisode'
import MediaCard from './MediaCard.vue'

const mountCard = (type: MediaType, modelValue: MediaItem, hero = false) =>
  mountApp(MediaCard, { props: { type, modelValue, hero }, plugins: [pemixRoute] })

/**
 * The space in the slug and the entity in the title are there to show that the card encodes the
 * one and decodes the other.
 */
const item: MediaItem = {
  slug: 'a b',
  title: 'Sleep &amp; rest',
  seriesSlug: 'calm',
  season: 2,
  episodeNumber: 5,
}
/**
 * Without a `seriesSlug`, the link to an article uses the slug of its category, here "mind".
 */
const rawPost = { ...item, seriesSlug: undefined, category: { slug: 'mind' } }

it.each<[MediaType, MediaItem, string]>([
  ['PODCAST', item, '/customer/education-hub/listen/calm/2/a%20b'],
  ['WATCH', item, '/customer/education-hub/watch/calm/a%20b'],
  ['SELF-HELP', item, '/customer/self-help/calm/a%20b'],
  ['READ', item, '/en/blog/calm/a%20b'],
  ['READ', rawPost, '/en/blog/mind/a%20b'],
])('the card of a %s leads to its page', async (type, media, path) => {
  const card = await mountCard(type, media)
  // Resolving the `href` against the page's address accepts relative and full links alike.
  // `pathname` then leaves out the host and keeps "%20".
  expect(new URL(card.get('a').attributes('href')!, location.href).pathname).toBe(path)
})

it('shows an episode’s `coverImage` (not its `image`), the photos of two guests, and "Watched"', async () => {
  const guests = ['Ann', 'Ben', 'Cem'].map((name) => ({ name }))
  const media = { ...item, guests, watched: true, coverImage: 'c.svg', image: { src: '/other.svg' } }
  const card = await mountCard('PODCAST', media)
  expect(card.get('.content-card__picture').attributes()).toMatchObject({
    src: engagementAssetUrl('c.svg'),
    alt: 'Sleep & rest',
  })
  // Two of the three guests get a photo, so "+1" stands for the remaining one, while "3 guests"
  // counts them all.
  expect(card.findAll('.media-guests img')).toHaveLength(2)
  for (const text of ['S2 - Episode 5', '+1', '3 guests', 'Watched']) expect(card.text()).toContain(text)
})

it('decodes its titles, and shows the summary on large cards only, as plain text', async () => {
  const media = { ...item, summary: '<p>Lie <em>down</em>.</p>', seriesTitle: 'Body &amp; mind' }
  const text = (await mountCard('WATCH', media, true)).text()
  for (const part of ['Sleep & rest', 'Body & mind', 'Lie down.']) expect(text).toContain(part)
  expect((await mountCard('WATCH', media)).text()).not.toContain('Lie down.')
})
