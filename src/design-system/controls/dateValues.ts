import { date } from 'quasar'

export type DateValue = Date | number | string | null

/** The calendar's format for a day. Texts in this format can be compared with "<" and ">". */
export const calendarMask = 'YYYY/MM/DD'

interface DateForm {
  /** The format of the date field's value, if the value is a text. */
  formatModel?: string
  /** Whether the date field is for a year. Its value is then the timestamp of 1 January at 00:00 UTC. */
  yearPicker?: boolean
}

export const formatDay = (day: Date | undefined, mask: string): string =>
  day ? (date.formatDate(day, mask) ?? '') : ''

/** Converts a date field's value to a `Date` in the user's time zone. Returns undefined if the value is invalid. */
export function readDay(value: DateValue, { formatModel, yearPicker }: DateForm = {}): Date | undefined {
  if (value === null) return undefined
  if (typeof value === 'string') return readText(value, formatModel)
  const moment = valid(new Date(value))
  // West of Greenwich, 1 January at 00:00 UTC is still in the year before.
  return moment && yearPicker ? new Date(moment.getUTCFullYear(), 0, 1) : moment
}

export function readText(text: string, mask?: string): Date | undefined {
  if (mask) return valid(date.extractDate(text, mask))
  // `new Date('2027-01-10')` is midnight in UTC, while "2027/01/10" gives midnight in the user's time zone.
  return valid(new Date(/^\d{4}-\d\d-\d\d$/.test(text) ? text.replaceAll('-', '/') : text))
}

const valid = (moment: Date) => (Number.isNaN(moment.getTime()) ? undefined : moment)

/** Converts a `Date` to a date field's value, which is a timestamp or a text. */
export function writeDay(day: Date, { formatModel, yearPicker }: DateForm = {}): number | string {
  if (formatModel) return formatDay(day, formatModel)
  return yearPicker ? Date.UTC(day.getFullYear(), 0, 1) : day.getTime()
}

export function withTimeOf(day: Date, time: Date): Date {
  return new Date(day.getFullYear(), day.getMonth(), day.getDate(), time.getHours(), time.getMinutes())
}

/** Whether a day is between `min` and `max`. Both days are included, whatever their time. */
export function isDayAllowed(calendarDay: string, min?: Date, max?: Date): boolean {
  return (
    (!min || calendarDay >= formatDay(min, calendarMask)) &&
    (!max || calendarDay <= formatDay(max, calendarMask))
  )
}
