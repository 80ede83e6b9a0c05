import { date } from 'quasar'

export type DateValue = Date | number | string | null

/** How the calendar writes a day; as texts, such days compare in their order. */
export const calendarMask = 'YYYY/MM/DD'

interface DateForm {
  /** How the value is written when it is a text. */
  formatModel?: string
  /** The value is a year: its 1 January at 00:00 UTC. */
  yearPicker?: boolean
}

export const formatDay = (day: Date | undefined, mask: string): string =>
  day ? (date.formatDate(day, mask) ?? '') : ''

/** The day that a value stands for, wherever the user is; nothing for a value that gives no valid date. */
export function readDay(value: DateValue, { formatModel, yearPicker }: DateForm = {}): Date | undefined {
  if (value === null) return undefined
  if (typeof value === 'string') return readText(value, formatModel)
  const moment = valid(new Date(value))
  // West of Greenwich the year's first moment still belongs to the year before.
  return moment && yearPicker ? new Date(moment.getUTCFullYear(), 0, 1) : moment
}

export function readText(text: string, mask?: string): Date | undefined {
  if (mask) return valid(date.extractDate(text, mask))
  // The platform takes a day alone, written with hyphens, for a moment in UTC.
  return valid(new Date(/^\d{4}-\d\d-\d\d$/.test(text) ? text.replaceAll('-', '/') : text))
}

const valid = (moment: Date) => (Number.isNaN(moment.getTime()) ? undefined : moment)

/** The value that stands for a day. */
export function writeDay(day: Date, { formatModel, yearPicker }: DateForm = {}): number | string {
  if (formatModel) return formatDay(day, formatModel)
  return yearPicker ? Date.UTC(day.getFullYear(), 0, 1) : day.getTime()
}

/** The day picked in the calendar at the time of day of another moment. */
export function withTimeOf(day: Date, time: Date): Date {
  return new Date(day.getFullYear(), day.getMonth(), day.getDate(), time.getHours(), time.getMinutes())
}

/** Offers the days from `min` to `max`; whole days count. */
export function offersDay(calendarDay: string, min?: Date, max?: Date): boolean {
  return (
    (!min || calendarDay >= formatDay(min, calendarMask)) &&
    (!max || calendarDay <= formatDay(max, calendarMask))
  )
}
