/*
 * Checks that the three kinds of content are stored together or not at all, and that an episode
 * can then be marked as watched. The podcast request fails at first and succeeds on the second
 * load.
 */
import { expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { createStore } from '..'

it('stores the newest articles, videos and podcasts only once all have arrived', async () => {
  useTexts()
  const store = createStore()
  const tail = 'page/1/count/3/sort'
  const podcasts = `GET /api/engagement/v1/media/type/PODCAST/episodes/${tail}/DESC/search/null`
  const replies = {
    [`GET /api/v1/posts/${tail}/desc/search/null`]: { data: { items: [{ slug: 'post' }] } },
    [`GET /api/engagement/v1/media/type/WATCH/episodes/${tail}/DESC/search/null`]: {
      items: [{ slug: 'video', uuid: 'v' }],
    },
    [podcasts]: new Error('offline') as unknown,
  }
  answerRequests(replies)
  const load = () => store.dispatch('educationHub/getLatest', { page: 1, count: 3 })
  await expect(load()).rejects.toThrow('Network error')
  // The articles and videos did get replies, yet the state still has its initial value.
  expect(store.getters['educationHub/latest']).toEqual({ blog: { items: [] }, watch: [], podcasts: [] })

  // Changes the object that `answerRequests` already holds, so the next load gets this reply
  // without a new setup.
  replies[podcasts] = { items: [] }
  await load()
  expect(store.getters['educationHub/latest']).toEqual({
    blog: { items: [{ slug: 'post' }] },
    watch: [{ slug: 'video', uuid: 'v' }],
    podcasts: [],
  })

  store.commit('educationHub/markWatched', 'v')
  expect(store.getters['educationHub/latest'].watch).toMatchObject([{ uuid: 'v', watched: true }])
})
