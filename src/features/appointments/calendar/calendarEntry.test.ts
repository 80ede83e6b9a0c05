/*
 * Checks that the start is the next full hour, 15:00 at 14:20, but stays at 23:00 when it is
 * 23:20.
 */
import { expect, it } from 'vitest'
import { withNextHour, type CalendarSelection } from './calendarEntry'

it.each([
  [14, new Date(2031, 4, 6, 15)],
  [23, new Date(2031, 4, 6, 23)],
])('a new appointment on a day that is chosen at %i:20 starts at %s', (hour, start) => {
  const day = { start: new Date(2031, 4, 6), end: new Date(2031, 4, 7) } as CalendarSelection
  expect(withNextHour(day, new Date(2031, 4, 1, hour, 20)).start).toEqual(start)
})
