/*
 * Checks how the period of the appointment list is chosen, stored and restored, and how the
 * calendar widens its own. Days are counted from a fixed "now" in the afternoon, so that mistakes
 * between a moment and a whole day show up. The local storage is emptied before each test, because
 * a remembered period would change the next result.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { getLocalStorage } from '@/core/storage'
import { calendarWindow, firstWindow, rememberWindow, wholeDays } from './dateWindow'
import { useListFilter } from './useListFilter'

const key = 'appsLastSavedFilter'
const now = new Date(2026, 0, 15, 14, 20)
const day = (offset: number) => new Date(2026, 0, 15 + offset).getTime()
/**
 * A period ends one millisecond before the next day begins, so `days(0, 0)` covers the whole of
 * today.
 */
const days = (first: number, last: number) => ({ startDate: day(first), endDate: day(last + 1) - 1 })

beforeEach(() => getLocalStorage().clear())

it.each([
  ['cust', '', days(-10, 63)],
  ['prov', '', days(-2, 10)],
  ['cust', '{"start":0,"end":0}', days(0, 0)],
  ['prov', '{"start":', days(-2, 10)],
  ['prov', 'null', days(-2, 10)],
])(
  'the list of appointments opens with the last chosen or the usual period (role "%s", stored: %j)',
  (role, stored, window) => {
    if (stored) getLocalStorage().setItem(key, stored)
    expect(firstWindow(role, now)).toEqual(window)
  },
)

it.each([
  [0, 0, '{"start":0,"end":0}'],
  [-10, 20, '{"start":10,"end":20}'],
  [-11, 5, null],
  [1, 5, null],
  [-5, -1, null],
  [-5, 21, null],
])('a period from day %i to day %i is stored as %s', (first, last, stored) => {
  rememberWindow({ startDate: day(first), endDate: day(last) }, now)
  expect(getLocalStorage().getItem(key)).toBe(stored)
})

it.each([
  ['after the clocks go forward', 'Europe/Bucharest', '2026-03-30T12:00'],
  ['after the clocks go forward at midnight', 'Asia/Beirut', '2026-04-01T12:00'],
  ['before the clocks go back', 'Europe/Bucharest', '2026-10-24T12:00'],
])('a period is stored with the right number of days on the days %s', (_, zone, time) => {
  vi.stubEnv('TZ', zone)
  const stored = '{"start":3,"end":5}'
  getLocalStorage().setItem(key, stored)
  const today = new Date(time)
  // Restoring and storing again must give the same numbers. On 30 March, three days back is 27
  // March, and the day between them that has only 23 hours must still count as one.
  rememberWindow(firstWindow('prov', today), today)
  expect(getLocalStorage().getItem(key)).toBe(stored)
})

it('a chosen period includes its whole first and last day', () => {
  expect(wholeDays({ startDate: now.getTime(), endDate: day(3) })).toEqual(days(0, 3))
})

it('the period is stored when a date is chosen, but not when a client is', async () => {
  const filter = useListFilter('prov')
  // The filter is a `shallowRef`, so the object has to be replaced: changing a field in place
  // wouldn't trigger the watcher.
  filter.value = { ...filter.value, partner: 7 }
  await nextTick()
  expect(getLocalStorage().getItem(key)).toBeNull()
  filter.value = { ...filter.value, endDate: Date.now() }
  await nextTick()
  // The start is still the specialist's usual two days back, and the new end is today, hence 0.
  expect(getLocalStorage().getItem(key)).toBe('{"start":2,"end":0}')
})

it('the calendar also loads some days before those that it shows', () => {
  expect(calendarWindow({ start: new Date(day(0)), end: new Date(day(7)) }, 'prov')).toEqual(days(-2, 7))
})
