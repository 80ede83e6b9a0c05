import { date } from 'quasar'

/**
 * The first and last day that a list shows. They are `Date`s at first, and epoch milliseconds once the user has picked
 * a day.
 */
export interface Period {
  startDate: Date | number
  endDate: Date | number
}

/** The period that a list shows when it opens: from the first of this month to a month from now. */
export const firstPeriod = (now = new Date()): Period => ({
  startDate: date.startOfDate(now, 'month'),
  endDate: date.addToDate(now, { months: 1 }),
})

/** From 00:00 on the first day to 23:59 on the last, in epoch milliseconds. */
export const wholeDays = ({ startDate, endDate }: Period) => ({
  startDate: new Date(startDate).setHours(0, 0, 0, 0),
  endDate: new Date(endDate).setHours(23, 59, 0, 0),
})
