/*
 * Checks how cards choose a cover, shorten a text and follow their link. The first tests call the
 * helpers directly, the others mount whole cards. There a mock of `pemixRoute` records navigation
 * inside the app, while `watchPageLoads` records full page loads.
 */
import { expect, it, vi } from 'vitest'
import type { App } from 'vue'
import { watchPageLoads } from '../../../tests/support/core'
import { mountApp } from '../../../tests/support/mountApp'
import { coverAddress, excerpt } from './cardItem'
import ContentCard from './ContentCard.vue'
import ItemCard from './ItemCard.vue'

it('uses the best size in which the cover exists', () => {
  const full = { source_url: '/full.jpg' }
  const medium_large = { source_url: '/medium.jpg' }
  expect(coverAddress({ image: { sizes: { full, medium_large } } })).toBe('/medium.jpg')
  expect(coverAddress({ image: { sizes: { full } } })).toBe('/full.jpg')
  expect(coverAddress({ image: { sizes: {} } })).toBeUndefined()
})

it('quotes the first 150 characters as plain text', () => {
  expect(excerpt({ title: '', content: '<p>You &amp; me</p>' })).toBe('You & me')
  // The tags are stripped before the text is cut, so 200 letters remain, of which 150 are kept.
  expect(excerpt({ title: '', content: '<b>a</b>'.repeat(200) })).toHaveLength(150)
  expect(excerpt({ title: '' })).toBe('')
})

it('loads a full address as a page, and opens everything else in the app', async () => {
  const loads = watchPageLoads()
  const pemixRoute = vi.fn()
  const open = async (itemUrl?: string | object) => {
    const card = await mountApp(ItemCard, {
      props: { item: { title: 'Sleep', slug: '/blog/sleep' }, itemUrl },
      plugins: [(app) => void app.provide('pemixRoute', pemixRoute)],
    })
    await card.find('h3 a').trigger('click')
  }

  await open('https://orvia.example/blog/sleep')
  expect(loads).toEqual(['https://orvia.example/blog/sleep'])

  // Without `itemUrl`, the item's `slug` becomes the `toPath`. A route object is passed on
  // unchanged.
  await open()
  await open({ name: 'blogPost', fullPath: '/blog/sleep' })
  // This compares the complete list of calls, so it also proves that the full address above didn't
  // reach `pemixRoute`.
  expect(pemixRoute.mock.calls).toEqual([
    [{ toPath: '/blog/sleep' }],
    [{ name: 'blogPost', fullPath: '/blog/sleep' }],
  ])
})

// A `javascript:` address leaves the link without an `href`. From a web address only
// `explicitAuth` is cut, and `a=1` stays.
it.each([
  ['javascript:alert(1)', undefined],
  ['https://other.example/?explicitAuth=theirs&a=1', 'https://other.example/?a=1'],
])('a card for the address "%s" has the `href` %s', async (itemUrl, href) => {
  const plugins = [(app: App) => void app.provide('pemixRoute', vi.fn())]
  const item = await mountApp(ItemCard, { props: { item: { title: 'Sleep' }, itemUrl }, plugins })
  const content = await mountApp(ContentCard, { props: { itemUrl }, plugins })
  // Both kinds of card must treat the address alike.
  expect([item, content].map((card) => card.get('a').attributes('href'))).toEqual([href, href])
})
