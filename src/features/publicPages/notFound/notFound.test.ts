/*
 * Opens the page for an unknown URL twice with one store. The first visit fails and is retried,
 * and the second has to manage without any request.
 */
import { expect, it, vi } from 'vitest'
import { createStore } from '@/store'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import Error404 from './Error404.vue'

const backend = useLocalBackend()
const videos = 'GET /api/engagement/v1/media/type/WATCH/episodes/page/1/count/3/sort/DESC/search/null'

it('loads the newest articles again after a failure, and doesn’t load them twice', async () => {
  const failures = [new Error('offline')]
  // The first request takes the only error out of the list. Later ones get undefined, so the local
  // back end answers them.
  const asked = answerRequests({ [videos]: () => failures.shift() }, backend.answer)
  const store = createStore()
  const open = () =>
    mountApp(Error404, { store, plugins: [(app) => void app.provide('pemixRoute', vi.fn())] })
  const page = await open()
  const posts = () => page.findAll('.content-card').length

  await vi.waitFor(() => expect(page.find('[role=alert]').exists()).toBe(true))
  expect(posts()).toBe(0)
  await page.get('[role=alert] button').trigger('click')
  await vi.waitFor(() => expect(posts()).toBe(3))

  // Empties the same array that the requests are recorded in, so that only those of the second
  // visit count.
  asked.length = 0
  expect((await open()).findAll('.content-card')).toHaveLength(3)
  expect(asked).toEqual([])
})
