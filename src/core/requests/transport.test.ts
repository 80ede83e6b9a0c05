import { expect, it, vi } from 'vitest'
import { answerRequests } from '../../../tests/support/replies'
import { transmit } from './transport'

vi.mock('@/core/build', async (original) => ({ ...(await original<object>()), isWebsite: true }))

const lost = new TypeError('Load failed')

/** Sends a request that gets no reply, and returns after how many seconds it fails. `meanwhile` runs before that. */
async function secondsToFailure(meanwhile = () => {}): Promise<number> {
  const start = Date.now()
  const request = { method: 'GET', headers: new Headers(), data: undefined, timeout: 0, cookies: true }
  const duration = transmit({ url: '/x', ...request }).catch(() => (Date.now() - start) / 1000)
  meanwhile()
  await vi.runAllTimersAsync()
  return duration as Promise<number>
}

it('waits with a failure only while the user leaves the page', async () => {
  vi.useFakeTimers()
  answerRequests({ 'GET /x': lost })
  expect(await secondsToFailure()).toBe(0)
  const leave = () => void dispatchEvent(new Event('beforeunload'))
  expect(await secondsToFailure(leave)).toBe(10)
  // A click on an e-mail address: the user stays on the page.
  leave()
  expect(await secondsToFailure()).toBe(0)

  // An iPhone leaves the page: there is no event, but every request fails.
  answerRequests({ '*': lost })
  expect(await secondsToFailure()).toBe(10)
  const comeBack = () => void dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  expect(await secondsToFailure(() => setTimeout(comeBack, 3000))).toBe(3)
})
