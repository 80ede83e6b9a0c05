import { date } from 'quasar'
import { getLocalStorage } from '@/core/storage'

/** The first and the last day of a period. Each is given in epoch milliseconds, at any time of that day. */
export interface DateWindow {
  startDate: number
  endDate: number
}

export interface ShownRange {
  start: Date
  end: Date
}

/** The number of days before and after today. */
interface Reach {
  start: number
  end: number
}

const storageKey = 'appsLastSavedFilter'
const longestRemembered: Reach = { start: 10, end: 20 }
/**
 * The client's list must reach as far ahead as the times that specialists' profiles offer. Specialists have many more
 * appointments, so their list covers fewer days.
 */
const usualReach = (role: string): Reach => (role === 'cust' ? { start: 10, end: 63 } : { start: 2, end: 10 })

const startOfDay = (moment: Date | number) => date.startOfDate(moment, 'day').getTime()
const endOfDay = (moment: Date | number) => date.endOfDate(moment, 'day').getTime()

export const wholeDays = <Window extends DateWindow>(window: Window): Window => ({
  ...window,
  startDate: startOfDay(window.startDate),
  endDate: endOfDay(window.endDate),
})

const around = ({ start, end }: ShownRange, reach: Reach): DateWindow => ({
  startDate: startOfDay(date.subtractFromDate(start, { days: reach.start })),
  endDate: endOfDay(date.addToDate(end, { days: reach.end })),
})

export const calendarWindow = (range: ShownRange, role: string) =>
  around(range, { ...usualReach(role), end: 0 })

export const firstWindow = (role: string, today = new Date()) =>
  around({ start: today, end: today }, savedReach() ?? usualReach(role))

function savedReach(): Reach | undefined {
  const reach = getLocalStorage().getJson<Reach>(storageKey)
  return Number.isInteger(reach?.start) && Number.isInteger(reach?.end) ? reach : undefined
}

/** Quasar returns a fraction if one of the days begins at 1:00, because the clocks went forward at midnight. */
const daysBetween = (first: Date | number, last: Date | number) =>
  Math.round(date.getDateDiff(last, first, 'days'))

/** Remembers the chosen period for the next visit, unless it is long or doesn't include today. */
export function rememberWindow({ startDate, endDate }: DateWindow, now = new Date()): void {
  const start = daysBetween(startDate, now)
  const end = daysBetween(now, endDate)
  if (start < 0 || end < 0 || start > longestRemembered.start || end > longestRemembered.end) return
  getLocalStorage().setItem(storageKey, JSON.stringify({ start, end }))
}
