import { date } from 'quasar'

/** Dates at first; a pick makes one the epoch milliseconds of its day's first moment. */
export interface Period {
  startDate: Date | number
  endDate: Date | number
}

/** From the first of this month to a month from now. */
export const firstPeriod = (now = new Date()): Period => ({
  startDate: date.startOfDate(now, 'month'),
  endDate: date.addToDate(now, { months: 1 }),
})

/** From 00:00 on the first day to 23:59 on the last, in epoch milliseconds. */
export const wholeDays = ({ startDate, endDate }: Period) => ({
  startDate: new Date(startDate).setHours(0, 0, 0, 0),
  endDate: new Date(endDate).setHours(23, 59, 0, 0),
})
