/*
 * Checks that a request for help which the back end lists again after a reconnection isn't shown
 * again. The component calls the function from `useLiveNews` during its setup, and each
 * reconnection event then fetches the list anew.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import type { App } from 'vue'
import { eventBus } from '@/core/eventBus'
import { mountApp } from '../../tests/support/mountApp'
import { answerRequests } from '../../tests/support/replies'
import { useLiveNews } from './useLiveNews'

vi.mock('@/core/afterFirstPaint', () => ({ afterFirstPaint: (work: () => void) => work() }))
vi.mock('@/features/chat', () => ({ resumeMessageDelivery: async () => {} }))

it('shows each request for help once, also if it came while the connection was lost', async () => {
  const [ana, dan, eva] = [1, 2, 3].map((proSearchID) => ({ proSearchID }))
  // The first list shows ana and dan, and the second adds only eva. The failure shows nothing, and
  // the list after it brings nobody new.
  const replies: unknown[] = [[ana, dan], [dan, eva], new TypeError('No network'), [dan, eva]]
  answerRequests({
    'GET /rest/clientDashboard/proactiveSearchNotifications': () => replies.shift(),
    '*': 0,
  })
  const shown = vi.fn()
  const wsObj = { init() {}, addProactiveSearchNotification: shown }
  await mountApp(
    { setup: () => useLiveNews()(), render: () => null },
    { plugins: [(app: App) => void app.provide('wsObj', wsObj)] },
  )
  while (replies.length) {
    eventBus.emit('messageWebsocketReconnected')
    await flushPromises()
  }
  expect(shown.mock.calls.map(([request]) => request)).toEqual([ana, dan, eva])
})
