/*
 * Checks the grouping with four slots around the end of January 2027, in local time. Months count
 * from 0, so `slot(1, 1, 0)` is midnight on 1 February, "Tomorrow" although only twelve hours
 * after `now`.
 */
import { expect, it } from 'vitest'
import { createAppI18n } from '@/i18n'
import { setI18n } from '@/core/sharedInstances'
import { slotDays } from './slotDays'

it('groups free times by day, and calls the first two days "Today" and "Tomorrow"', () => {
  setI18n(createAppI18n().i18n.global)
  const slot = (...time: [month: number, day: number, hour: number]) => {
    const startDate = new Date(2027, ...time).getTime()
    return { startDate, endDate: startDate + 1 }
  }
  const slots = [slot(0, 31, 18), slot(0, 31, 19), slot(1, 1, 0), slot(1, 3, 9)]

  const days = slotDays(slots, new Date(2027, 0, 31, 12))
  expect(days.map(({ weekDay, dayMonth, slots }) => [weekDay, dayMonth, slots.length])).toEqual([
    ['Today', '31 Jan', 2],
    ['Tomorrow', '01 Feb', 1],
    ['Wed', '03 Feb', 1],
  ])
})
