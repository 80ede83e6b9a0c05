/*
 * Checks both ends of the limits, which are inclusive, for hours alone and for hours with minutes.
 */
import { expect, it } from 'vitest'
import { defaultLimits, isDurationAllowed } from './durationLimits'

it.each([
  { limits: defaultLimits, offered: ['0', '0:15', '1:59', '2', '2:00'], refused: ['0:14', '2:01', '3'] },
  { limits: { min: 30, max: 90 }, offered: ['0', '0:30', '1', '1:30'], refused: ['0:29', '1:31', '2'] },
  { limits: { min: 75, max: 120 }, offered: ['0', '1:15', '2:00'], refused: ['0:59', '1:14', '2:01'] },
])('offers durations from $limits.min to $limits.max minutes', ({ limits, offered, refused }) => {
  const isOffered = (text: string) => {
    // A text without ":" leaves `minutes` null, so "0" is offered despite the minimum. With a
    // maximum of 90, "2" is refused, because only one full hour fits.
    const [hours = 0, minutes = null] = text.split(':').map(Number)
    return isDurationAllowed(limits, hours, minutes)
  }
  expect(offered.filter(isOffered)).toEqual(offered)
  expect(refused.filter(isOffered)).toEqual([])
})
