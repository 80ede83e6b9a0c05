import { beforeEach, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import { createStore, type AppStore } from '@/store'
import { usePosts, type Posts, type PostsList } from './usePosts'

const backend = useLocalBackend()

let store: AppStore
beforeEach(() => (store = createStore()))

/** What a screen sees of the list, until it is left. */
async function open(list: PostsList) {
  let posts!: Posts
  const screen = await mountApp({ setup: () => ((posts = usePosts(() => list)), () => null) }, { store })
  await vi.waitFor(() => expect(posts.load.face).not.toBe('loading'))
  return { posts, screen }
}

const slugs = (posts: Posts) => posts.medias.map(({ slug }) => slug)
const everything: PostsList = { filter: {}, pageSize: 6, isFeatured: true }

it('shows each article once to the end of the list, also after a page that failed', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { posts } = await open(everything)
  expect(posts.medias).toHaveLength(7)

  answerRequests({ '*': new Error('No network') })
  await posts.load.retry()
  expect(posts.load.face).toBe('failed')
  expect(posts.medias).toHaveLength(7)

  const asked = answerRequests({}, backend.answer)
  while (posts.medias.length < posts.held!.total!) await posts.load.retry()
  expect(new Set(slugs(posts)).size).toBe(posts.held!.total)
  expect(asked).toHaveLength(Math.ceil((posts.held!.total! - 7) / 6))
})

it('finds the same list again with all its pages, and never another', async () => {
  const { posts, screen } = await open(everything)
  await posts.load.retry()
  const before = slugs(posts)
  screen.unmount()

  const asked = answerRequests({}, backend.answer)
  const again = await open(everything)
  expect(slugs(again.posts)).toEqual(before)
  expect(asked).toEqual([])
  again.screen.unmount()

  await store.dispatch('pemixBlog/getPosts', { page: 1, count: 8 })
  const ofAuthor = await open({ ...everything, filter: { author: 7009 } })
  expect(new Set(ofAuthor.posts.medias.map(({ guests }) => guests?.[0]?.name))).toEqual(
    new Set(['Radu Cernat']),
  )
})

it('starts over when it is narrowed while a page is on its way', async () => {
  const list = reactive<PostsList>({ ...everything })
  const { posts } = await open(list)
  const late = posts.load.retry()
  list.filter = { categories: 'financiar' }
  list.isFeatured = false
  await late
  await vi.waitFor(() => expect(posts.load.face).toBe('loaded'))
  expect(posts.medias.map(({ seriesSlug }) => seriesSlug)).toEqual(Array(4).fill('financiar'))
})
