/*
 * Simulates a script that arrives only after the first caller has given up, and checks that the
 * second caller gets the provider from that same script.
 */
import { expect, it, vi } from 'vitest'
import { loadCardProvider, type CardProvider } from './cardProvider'
import { loadScript } from './loadScript'

vi.mock('./loadScript')

it('rejects if the script takes longer than 15 s, and waits for the same script at the next call', async () => {
  vi.useFakeTimers()
  let arrive = () => {}
  vi.mocked(loadScript).mockImplementation((_, id) => {
    // The loader looks for an element with this id to see whether the script was already added, so
    // the mock must leave one behind.
    document.head.append(Object.assign(document.createElement('meta'), { id }))
    return new Promise((resolve) => (arrive = resolve))
  })
  // The expectation is attached before the clock moves, so the rejection is handled when it
  // occurs.
  const first = expect(loadCardProvider('key')).rejects.toThrow('took too long')
  await vi.advanceTimersByTimeAsync(15_000)
  await first

  const second = loadCardProvider('key')
  const provider = {} as CardProvider
  // The global must exist before the waiting call continues, or it would throw.
  window.Stripe = () => provider
  arrive()
  expect(await second).toBe(provider)
  expect(loadScript).toHaveBeenCalledOnce()
})
