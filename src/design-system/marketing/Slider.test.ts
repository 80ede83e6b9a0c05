/*
 * Checks at which scroll positions the slider reports that it can go back or forward.
 */
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import Slider from './Slider.vue'

/**
 * The test DOM has no layout, so the getters below read their sizes from this shared object.
 */
const measures = { scrollLeft: 0, clientWidth: 0, scrollWidth: 0 }

it('offers only the directions in which there is more to see', async () => {
  for (const name of ['scrollLeft', 'clientWidth', 'scrollWidth'] as const)
    vi.spyOn(HTMLElement.prototype, name, 'get').mockImplementation(() => measures[name])
  const slider = await mountApp(Slider)
  vi.useFakeTimers()

  const arrowsAt = async (scrollLeft: number, clientWidth: number, scrollWidth: number) => {
    Object.assign(measures, { scrollLeft, clientWidth, scrollWidth })
    await slider.trigger('scroll')
    // Lets time pass for a reaction to scrolling that is delayed.
    vi.advanceTimersByTime(100)
    await nextTick()
    // Takes the latest value of an event; one that wasn't emitted counts as false.
    const last = (name: string) => !!slider.emitted(name)?.at(-1)?.[0]
    return [last('update:canGoPrevious'), last('update:canGoNext')]
  }

  expect(await arrowsAt(0, 400, 1000)).toEqual([false, true])
  // The view covers 300 to 700 of 1000, so there is more on both sides. At 600 it ends at exactly
  // 1000, and nothing follows.
  expect(await arrowsAt(300, 400, 1000)).toEqual([true, true])
  expect(await arrowsAt(600, 400, 1000)).toEqual([true, false])
  // The window has grown: everything fits.
  expect(await arrowsAt(0, 1000, 1000)).toEqual([false, false])
})
