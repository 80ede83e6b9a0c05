/*
 * Tests the list of media cards in its two modes. Without `medias`, the list requests its pages
 * itself; with `medias`, it only emits `show-more` and leaves loading to the parent, who reports
 * progress through `status`. The prepared replies are keyed by the complete request, so a wrong
 * page, count or skip finds no reply.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { answerRequests } from '../../../../tests/support/replies'
import { mountApp } from '../../../../tests/support/mountApp'
import MediaCard from '@/design-system/cards/MediaCard.vue'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import type { MediaEpisode } from '@/types/mediaEpisode'
import FeaturedMedias from './FeaturedMedias.vue'

/**
 * Eight episodes are one more than the first page holds, so the second page has a single item.
 */
const episodes = Array.from({ length: 8 }, (_, place): MediaEpisode => ({
  uuid: `${place}`,
  slug: `${place}`,
  title: `Episode ${place}`,
}))
const pagePath = (page: number, count: number, skip: number) =>
  `GET /api/engagement/v1/media/type/WATCH/episodes/page/${page}/count/${count}/sort/DESC/skip/${skip}/search/null`

const mountList = (props: object) =>
  mountApp(FeaturedMedias, { props: { type: 'WATCH', ...props }, plugins: [pemixRoute] })
const shown = (list: VueWrapper) =>
  list.findAllComponents(MediaCard).map((card) => card.props('modelValue').slug)
/**
 * A missing button makes the test fail here. The flush lets the reply arrive and the list render
 * before the next check.
 */
const press = async (list: VueWrapper, name: string) => {
  await list
    .findAll('button')
    .find((button) => button.text() === name)!
    .trigger('click')
  await flushPromises()
}

it('adds one page after another, and can retry a page that failed', async () => {
  // The first page has six items plus the large card. Page 2 then skips one: 6 + 1 = 7 items come
  // before it, so it starts at `episodes[7]` with no gap or repetition.
  const replies: Record<string, unknown> = { [pagePath(1, 7, 0)]: { items: episodes.slice(0, 7), total: 8 } }
  const asked = answerRequests(replies)
  const list = await mountList({})
  expect(shown(list)).toHaveLength(7)
  expect(list.findAll('.content-card--hero')).toHaveLength(1)

  // Replies are looked up at each request, so changing this object affects later requests.
  replies[pagePath(2, 6, 1)] = new Error('offline')
  await press(list, 'Show more')
  expect(list.find('.media-card-skeleton').exists()).toBe(false)
  replies[pagePath(2, 6, 1)] = { items: episodes.slice(7), total: 8 }
  await press(list, 'Retry')
  expect(shown(list)).toEqual(episodes.map(({ slug }) => slug))
  expect(list.text()).not.toContain('Show more')
  // These are page 1, the failed page 2 and its repetition.
  expect(asked).toHaveLength(3)
})

it('tells the user that the list is empty', async () => {
  answerRequests({ [pagePath(1, 7, 0)]: { items: [], total: 0 } })
  const list = await mountList({})
  expect(list.text()).toContain('There is nothing here yet')
  expect(list.find('.media-card-skeleton').exists()).toBe(false)
})

it('asks the parent for the next page only once, if the parent passes the items', async () => {
  const asked = answerRequests({})
  const list = await mountList({ medias: episodes, totalMedias: 30 })
  await press(list, 'Show more')
  await list.setProps({ status: 'loading' })
  expect(list.findAll('.media-card-skeleton')).toHaveLength(3)
  await press(list, 'Show more')
  await list.setProps({ status: 'failed' })
  await press(list, 'Retry')
  // The press during loading emits nothing. Only the first press and the retry count.
  expect(list.emitted('show-more')).toHaveLength(2)
  expect(asked).toEqual([])
})
