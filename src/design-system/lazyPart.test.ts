import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { lazyPart } from './lazyPart'

it.each([
  [9, 'Hello'],
  [10, ''],
])('a part whose script is lost %i times shows "%s" in the end', async (losses, text) => {
  vi.useFakeTimers()
  const load = vi.fn().mockResolvedValue({ __esModule: true, default: () => 'Hello' })
  for (let loss = 0; loss < losses; loss++) load.mockRejectedValueOnce(new TypeError('offline'))
  const Part = lazyPart(load)
  const page = mount(() => h(Part), { global: { config: { errorHandler: () => {} } } })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(page.text()).toBe(text)
})
