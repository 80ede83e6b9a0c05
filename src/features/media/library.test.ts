/*
 * Tests the library's start page, podcast pages and self-help categories, and the function that
 * picks the newest items. A client is signed in before each test, and tests that count requests or
 * make them fail call `answerRequests`. The pages load their data after mounting, so `vi.waitFor`
 * repeats a check until the content is there.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createStore } from '@/store'
import EducationHub from './hub/EducationHub.vue'
import { newestOfEach } from './hub/newest'
import PodcastPage from './listen/PodcastPage.vue'
import SelfHelpCategory from './selfHelp/SelfHelpCategory.vue'

const backend = useLocalBackend()
beforeEach(() => backend.signIn('client'))

it('sorts the newest podcast, video and article by their last change', () => {
  const episode = (slug: string, publishDate: string, modified?: string) => ({
    uuid: slug,
    slug,
    title: slug,
    publishDate,
    modified,
  })
  // The cast lets a post with just the fields needed here stand for the full type.
  const post = { slug: 'post', title: 'post', date: '2026-01-02', modified: '2026-01-02' } as never
  const newest = newestOfEach({
    blog: { items: [post] },
    watch: [episode('video', '2026-01-01')],
    podcasts: [episode('podcast', '2025-01-01', '2026-01-03'), episode('older', '2024-01-01')],
  })
  // The podcast wins with its change on 3 January 2026, although it was published in 2025. The
  // post follows with 2 January and the video with 1 January. `older` is missing because only the
  // first podcast counts.
  expect(newest.map(({ media }) => media.slug)).toEqual(['podcast', 'post', 'video'])
  expect(newestOfEach({ blog: { items: [] }, watch: [], podcasts: [] })).toEqual([])
})

it('loads the newest items once, and takes them from the store on the next visit', async () => {
  const store = createStore()
  const first = await mountApp(EducationHub, { store, plugins: [pemixRoute] })
  // Nine cards are three rows of three items. The rows are filled by timers, one after another, so
  // they aren't all there at once.
  await vi.waitFor(() => expect(first.findAll('.slider .content-card')).toHaveLength(9))

  // Replies are replaced only after the first visit, so `asked` contains just the requests of the
  // second one. Both visits must share `store`, since the items are kept there.
  const asked = answerRequests({})
  const second = await mountApp(EducationHub, { store, plugins: [pemixRoute] })
  await vi.waitFor(() => expect(second.findAll('.slider .content-card')).toHaveLength(9))
  expect(asked).toEqual([])
})

it("doesn't say that the library is empty if it could not be loaded", async () => {
  answerRequests({ '*': new Error('No network') })
  const hub = await mountApp(EducationHub, { store: createStore(), plugins: [pemixRoute] })
  await vi.waitFor(() => expect(hub.text()).toContain('Retry'))
  expect(hub.text()).not.toContain('nothing here')
})

it.each([
  [
    'podcast',
    PodcastPage,
    { podcast: 'out-loud' },
    { podcast: 'quiet-minutes' },
    ['Out loud', 6],
    ['Quiet minutes', 3],
  ],
  [
    'category',
    SelfHelpCategory,
    { category: 'calm-down' },
    { category: 'at-work' },
    ['When it gets too much', 5],
    ['At work', 0],
  ],
] as const)(
  'shows another %s when only the address changes',
  async (_, page, before, after, first, second) => {
    const wrapper = await mountApp(page, { props: before, plugins: [pemixRoute] })
    // The title and the number of cards are compared together, so a new title above the old cards
    // doesn't pass.
    const seen = () => [wrapper.find('h1').text(), wrapper.findAll('.content-card').length]
    await vi.waitFor(() => expect(seen()).toEqual(first))
    // The component stays mounted and gets new props, so loading only during setup would leave the
    // old content on the page.
    await wrapper.setProps(after)
    await vi.waitFor(() => expect(seen()).toEqual(second))
  },
)

it('shows the "not found" page for an unknown podcast', async () => {
  const routes = [
    { path: '/', component: {} },
    { path: '/404', name: '404', component: {} },
  ]
  // The router needs a route named `404`, since the page goes there by itself.
  const router = createRouter({ history: createMemoryHistory(), routes })
  await mountApp(PodcastPage, { props: { podcast: 'nothing' }, router, plugins: [pemixRoute] })
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('404'))
})
