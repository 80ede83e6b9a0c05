/*
 * Runs `useLoad` in an effect scope that stands in for a component, so that stopping the scope
 * acts like closing the screen. The tests cover which of several overlapping requests counts, what
 * `isWanted` tells them, and when failure notices appear and go.
 */
import { effectScope } from 'vue'
import { expect, it, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { notify } from '@/core/notices/notify'
import { sendApiRequest } from './request'
import { TransportError } from './transport'
import { useLoad } from './useLoad'

it('removes all notices of a failed load at the retry', async () => {
  useTexts({})
  const dismissals = Array.from({ length: 3 }, () => vi.fn())
  const [first, second, unanswered] = dismissals
  vi.spyOn(notify, 'notice').mockReturnValueOnce(first!).mockReturnValueOnce(second!)
  vi.spyOn(notify, 'error').mockReturnValueOnce(unanswered!)
  const refusal = () => Response.json({ errorMessage: 'Out of order' }, { status: 500 })
  const replies: Record<string, unknown> = {
    'GET /rest/rows': refusal,
    'GET /rest/filters': refusal,
    'GET /rest/tip': new TypeError('No network'),
  }
  answerRequests(replies)

  const paths = ['/rows', '/filters', '/tip']
  const load = effectScope().run(() =>
    useLoad(async () => {
      // `allSettled` waits for all three failures, so every notice exists before the load fails.
      // `Promise.all` would reject at the first one.
      const results = await Promise.allSettled(paths.map((path) => sendApiRequest({ path, type: 'GET' })))
      // Reversed, the list starts with `/tip`, so the load fails with the request that got no
      // reply, not with a refusal.
      for (const result of results.reverse()) if (result.status === 'rejected') throw result.reason
    }),
  )!
  await vi.waitFor(() => expect(load.status).toBe('failed'))
  paths.forEach((path) => (replies[`GET /rest${path}`] = {}))
  await load.retry()
  expect(load.status).toBe('loaded')
  dismissals.forEach((dismiss) => expect(dismiss).toHaveBeenCalledOnce())
})

it('keeps the newest reply if an older one arrives after it', async () => {
  const older = laterReply()
  // The load takes the first entry as soon as it is created, and `retry` takes the second.
  const replies = [older.reply(), 'newer']
  const load = effectScope().run(() => useLoad(async () => replies.shift()))!
  await load.retry()
  older.arrive('older')
  // Lets the older reply pass through `useLoad` first. Without this wait, the check could succeed
  // before that reply was handled.
  await new Promise((resolve) => setTimeout(resolve))
  expect(load.reply).toBe('newer')
})

it('tells a request when it is no longer wanted: after a newer one, and once its screen was closed', async () => {
  const asked: (() => boolean)[] = []
  const areWanted = () => asked.map((isWanted) => isWanted())
  const screen = effectScope()
  const load = screen.run(() => useLoad(async (isWanted) => asked.push(isWanted)))!
  await load.retry()
  expect(areWanted()).toEqual([false, true])

  screen.stop()
  expect(areWanted()).toEqual([false, false])
  // A retry on a closed screen still calls `ask`, but its `isWanted` is false from the start.
  await load.retry()
  expect(areWanted()).toEqual([false, false, false])
})

it('shows no notice if a load fails after its screen was closed', async () => {
  const tell = vi.spyOn(notify, 'error').mockReturnValue(() => {})
  const screen = effectScope()
  screen.run(() => useLoad(() => Promise.reject(new TransportError('Network error'))))
  // The scope stops before the rejection is handled, because promise callbacks run only after the
  // current code.
  screen.stop()
  await new Promise((resolve) => setTimeout(resolve))
  expect(tell).not.toHaveBeenCalled()
})
