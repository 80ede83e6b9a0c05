/*
 * Checks how a separately loaded part deals with lost scripts: how often it tries, when it gives
 * up, and what its "Retry" button does. Fake timers skip the waits between attempts, and the
 * browser is chosen by setting Quasar's shared platform flag, which each test must set back.
 */
import { flushPromises } from '@vue/test-utils'
import { Platform } from 'quasar'
import { expect, it, onTestFinished, vi } from 'vitest'
import { h } from 'vue'
import { mountApp } from '../../tests/support/mountApp'
import { answerRequests } from '../../tests/support/replies'
import { lazyPart } from './lazyPart'

// Attempts are three seconds apart, so the tenth comes after 27 seconds, well within the minute.
// After nine losses it succeeds; a tenth loss ends the attempts. Firefox gives up at once.
it.each([
  ['Chrome', 9, 60_000, 'Hello'],
  ['Chrome', 10, 60_000, 'Retry'],
  ['Firefox', 1, 0, 'Retry'],
])(
  'in %s, a part whose script is lost %i times shows after %i ms: %s',
  async (browser, losses, time, text) => {
    vi.useFakeTimers()
    Platform.is.firefox = browser === 'Firefox'
    onTestFinished(() => {
      Platform.is.firefox = false
      vi.useRealTimers()
    })
    const load = vi.fn().mockResolvedValue({ __esModule: true, default: () => 'Hello' })
    // These rejections are used up first, one per attempt; after them, `load` resolves to the
    // component.
    for (let loss = 0; loss < losses; loss++) load.mockRejectedValueOnce(new TypeError('offline'))
    const Part = lazyPart(load)
    const page = await mountApp(() => h(Part))
    await vi.advanceTimersByTimeAsync(time)
    expect(page.text()).toContain(text)
  },
)

it('"Retry" loads the page again if it can be reached', async () => {
  const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {})
  const replies = [new TypeError('offline'), {}]
  answerRequests({ 'HEAD /': () => replies.shift() })
  // As Firefox, the part fails on its first attempt, so the button is there without waiting.
  Platform.is.firefox = true
  onTestFinished(() => void (Platform.is.firefox = false))
  const Part = lazyPart(() => Promise.reject(new TypeError('offline')))
  const page = await mountApp(() => h(Part))
  // The first click finds the server out of reach and must not reload; the second gets an answer
  // and reloads once.
  for (const loads of [0, 1]) {
    await page.get('button').trigger('click')
    await flushPromises()
    expect(reload).toHaveBeenCalledTimes(loads)
  }
})
