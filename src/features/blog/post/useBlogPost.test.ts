/*
 * Runs `useBlogPost` inside a mounted component, with a new store for each test but one router for
 * all of them. The tests cover loading by URL, reusing an article that the store still holds, and
 * an article that doesn't exist.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { createStore, type AppStore } from '@/store'
import { useBlogPost, type BlogPostAddress } from './useBlogPost'

useLocalBackend()

/**
 * The route named "404" must exist, because the router throws an error for an unknown name.
 */
const router = createRouter({
  history: createMemoryHistory(),
  routes: [
    { path: '/', component: {} },
    { path: '/404', name: '404', component: {} },
  ],
})

let store: AppStore
// The missing article moves the shared router to "/404", so each test starts again at "/".
beforeEach(async () => {
  store = createStore()
  await router.push('/')
})

async function open(address: BlogPostAddress) {
  let page!: ReturnType<typeof useBlogPost>
  const setup = () => ((page = useBlogPost(() => ({ ...address }))), () => null)
  const screen = await mountApp({ setup }, { store, router })
  return { page, screen, loaded: () => vi.waitFor(() => expect(page.load.status).toBe('loaded')) }
}

it('shows the article that the URL names, and similar articles, also when the URL changes', async () => {
  const address = reactive<BlogPostAddress>({ category: 'terapie', slug: 'awake-at-three' })
  const { page, loaded } = await open(address)
  await loaded()
  expect(page.post.value?.title).toBe('Awake at three in the morning')
  expect(page.similar.value).toHaveLength(3)

  // Without the flush below, `loaded` could still see the status of the first article and return
  // too early.
  Object.assign(address, { category: 'financiar', slug: 'open-the-envelope' })
  await flushPromises()
  await loaded()
  await vi.waitFor(() => expect(page.similar.value).toHaveLength(3))
  expect(page.post.value?.title).toBe('Open the envelope')
  expect(page.similar.value.map(({ seriesSlug }) => seriesSlug)).toEqual(Array(3).fill('financiar'))
  // Four articles are requested, the open one is filtered out, and three at most remain.
  expect(page.similar.value.map(({ slug }) => slug)).not.toContain('open-the-envelope')
})

it('sets the title of the page again for an article that is still in the store', async () => {
  const address = { category: 'terapie', slug: 'awake-at-three' }
  const first = await open(address)
  await first.loaded()
  first.screen.unmount()
  // With the title emptied and the article still in the store, the title can come back only if
  // `findPost` sets it for a held article.
  store.commit('pageMeta/updatePageTitle', '')
  await open(address)
  expect(store.state.pageMeta.pageTitle).toContain('Awake at three')
})

it.each([
  ['opens the 404 page', false],
  ['doesn’t open the 404 page if the user has already left', true],
])('an article that doesn’t exist %s', async (_, isLeft) => {
  // Spying again on the same method returns the existing spy, so calls from the earlier case must
  // be cleared.
  const replace = vi.spyOn(router, 'replace').mockClear()
  const { reply, arrive } = laterReply()
  // The article's reply waits for `arrive`, so that the page can be unmounted first. Other
  // requests get an empty list.
  answerRequests({ 'GET /api/v1/posts/category/terapie/slug/nowhere': reply, '*': { data: { items: [] } } })

  const { screen, loaded } = await open({ category: 'terapie', slug: 'nowhere' })
  if (isLeft) screen.unmount()
  arrive(new Response('{}', { status: 404 }))
  await (isLeft ? flushPromises() : loaded())
  expect(replace.mock.calls).toEqual(isLeft ? [] : [[{ name: '404' }]])
})
