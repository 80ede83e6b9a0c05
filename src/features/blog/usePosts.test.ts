/*
 * Runs the paged article list against a local back end and checks both the articles it shows and
 * the requests it sends. `open` mounts a component around the list and waits until the first load
 * has ended; `load.retry()` then brings the following pages. The store is new for each test, but
 * components mounted within one test share it, which is how a list outlives its component.
 * `answerRequests` swaps the replies halfway through a test, and `laterReply` holds one back so
 * that loads overlap.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick, reactive } from 'vue'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { createStore, type AppStore } from '@/store'
import { usePosts, type Posts, type PostsList } from './usePosts'

const backend = useLocalBackend()

let store: AppStore
beforeEach(() => (store = createStore()))

/** Mounts a component that shows the list. */
async function open(list: PostsList) {
  let posts!: Posts
  const screen = await mountApp({ setup: () => ((posts = usePosts(() => list)), () => null) }, { store })
  await vi.waitFor(() => expect(posts.load.status).not.toBe('loading'))
  return { posts, screen }
}

const slugs = (posts: Posts) => posts.medias.map(({ slug }) => slug)
/**
 * The first page has 6 + 1 = 7 articles because of the featured one. Later pages ask for 6 and
 * skip 1, so no article is lost or repeated between pages.
 */
const everything: PostsList = { filter: {}, pageSize: 6, isFeatured: true }

it('shows each article of the whole list once, also after a page failed to load', async () => {
  const { posts } = await open(everything)
  expect(posts.medias).toHaveLength(7)

  answerRequests({ '*': new Error('No network') })
  await posts.load.retry()
  expect(posts.load.status).toBe('failed')
  expect(posts.medias).toHaveLength(7)

  const asked = answerRequests({}, backend.answer)
  while (posts.medias.length < posts.held!.total!) await posts.load.retry()
  expect(new Set(slugs(posts)).size).toBe(posts.held!.total)
  // With 13 articles in total and 7 loaded, ceil((13 - 7) / 6) = 1 request must be enough. A
  // failed attempt that had advanced the page number would break this.
  expect(asked).toHaveLength(Math.ceil((posts.held!.total! - 7) / 6))
})

it('keeps all loaded pages for users who come back to the same list, but not for another list', async () => {
  const { posts, screen } = await open(everything)
  await posts.load.retry()
  const before = slugs(posts)
  screen.unmount()

  const asked = answerRequests({}, backend.answer)
  const again = await open(everything)
  expect(slugs(again.posts)).toEqual(before)
  expect(asked).toEqual([])
  again.screen.unmount()

  // This question differs from the author's list, so that list can't be taken from the store.
  await store.dispatch('pemixBlog/getPosts', { page: 1, count: 8 })
  const ofAuthor = await open({ ...everything, filter: { author: 7009 } })
  expect(new Set(ofAuthor.posts.medias.map(({ guests }) => guests?.[0]?.name))).toEqual(
    new Set(['Radu Cernat']),
  )
})

it('starts again with the first page if the filter changes while another page is loading', async () => {
  const list = reactive<PostsList>({ ...everything })
  const { posts } = await open(list)
  // Not awaited here, so that the filter changes while the second page is still under way.
  const late = posts.load.retry()
  list.filter = { categories: 'financiar' }
  list.isFeatured = false
  await late
  await vi.waitFor(() => expect(posts.load.status).toBe('loaded'))
  expect(posts.medias.map(({ seriesSlug }) => seriesSlug)).toEqual(Array(4).fill('financiar'))
})

it('keeps the list that the user has returned to, even if another one arrives later', async () => {
  const list = reactive<PostsList>({ ...everything })
  const { posts } = await open(list)
  const before = slugs(posts)

  const late = laterReply()
  answerRequests({ 'GET /api/v1/posts/query': late.reply }, backend.answer)
  list.filter = { categories: 'financiar' }
  // Lets the first change take effect. Without this tick, both changes could be seen as one, and
  // the slow list might never be requested.
  await nextTick()
  list.filter = {}
  await vi.waitFor(() => expect(posts.load.status).toBe('loaded'))
  late.arrive({ data: { items: [], total: 0 } })
  await flushPromises()
  expect(slugs(posts)).toEqual(before)
})

it('shows no article twice if the user leaves while a page is loading, and then comes back', async () => {
  const { posts, screen } = await open(everything)
  const late = laterReply()
  const asked = answerRequests({ '*': late.reply })
  void posts.load.retry()
  screen.unmount()
  const again = await open(everything)

  // `slice(4)` drops "GET " from the recorded request. The real second page is fetched this way to
  // answer the load that was left behind.
  const page = await (
    await backend.answer(new Request(`http://localhost:3000${asked[0]!.request.slice(4)}`))
  ).json()
  answerRequests({}, backend.answer)
  late.arrive(page)
  await again.posts.load.retry()
  // 7 + 6 = 13: the late page and the new request carry the same articles, which may count only
  // once.
  expect(new Set(slugs(again.posts)).size).toBe(13)
  expect(again.posts.medias).toHaveLength(13)
})
