import { expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { mountApp } from '../../../../tests/support/mountApp'
import HelplinePage from './HelplinePage.vue'
import { placeOf } from './places'
import VerticalOptionsSlider from './VerticalOptionsSlider.vue'

const model = ['one', 'two', 'three', 'four', 'five', 'six', 'seven']

it('places the texts of the slider without gaps, and moves them up', () => {
  const heights = [40, 60, 40, 80, 40, 60, 100]
  // The last entry is in the centre. The first two are above it, and the two before the last are below it.
  const column = [4, 5, 6, 0, 1].map((entry, place) => placeOf(entry, place + 1, heights))
  expect(column.map(({ offset }) => offset)).toEqual([130, 80, 0, -70, -120])
  expect(column.map(({ opacity }) => opacity)).toEqual([0.48, 0.48, 1, 0.48, 0.48])
  // Before an entry appears at the bottom, and after it has left at the top, it is invisible.
  expect(placeOf(2, 6, heights)).toEqual({ ...placeOf(2, 5, heights), opacity: 0 })
  expect(placeOf(2, 0, heights)).toEqual({ ...placeOf(2, 1, heights), opacity: 0 })
})

it('the slider shows the first text in the centre, then the last, and goes on backwards, but stands still while the user hovers it', async () => {
  vi.useFakeTimers()
  const list = await mountApp(VerticalOptionsSlider, { props: { model, backgroundImage: '' } })
  const centre = () =>
    list
      .findAll('li')
      .find(({ element }) => element.style.opacity === '1')
      ?.text()
  const shown = [centre()]
  while (shown.length < 4) {
    await vi.advanceTimersByTimeAsync(2000)
    shown.push(centre())
  }
  expect(shown).toEqual(['one', 'seven', 'six', 'five'])

  await list.trigger('pointerenter')
  // Texts that are enlarged while the list stands still must not overlap.
  const below = list.findAll('li').find((entry) => entry.text() === 'four')!.element
  const place = below.style.transform
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(80)
  await vi.advanceTimersByTimeAsync(4000)
  expect(centre()).toBe('five')
  expect(below.style.transform).not.toBe(place)
  await list.trigger('pointerleave')
  await vi.advanceTimersByTimeAsync(2000)
  expect(centre()).toBe('four')
  list.unmount()
  expect(vi.getTimerCount()).toBe(0)
})

it('links to the phone number, and copies the email address', async () => {
  const info = vi.spyOn(notify, 'info').mockReturnValue(() => {})
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const page = await mountApp(HelplinePage)
  expect(page.get('a[href^="tel:"]').attributes('href')).toBe('tel:0800 000 000')

  await page.get('button.link').trigger('click')
  await vi.waitFor(() => expect(info).toHaveBeenCalledOnce())
  expect(writeText).toHaveBeenCalledWith('support@orvia.example')
})
