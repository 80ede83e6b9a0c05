import { format } from 'quasar'
import { formatDateValue, monthBesideDay } from '@/core/formats/dates'
import type { AvailabilitySlot } from '@/types/slot'

export interface Month {
  year: number
  /** From 0 to 11. */
  month: number
}

export interface Day extends Month {
  day: number
}

/** A free time, in the phone's time zone. */
export interface CalendarSlot extends Day {
  /** The appointment's id, if the specialist has already created an appointment for this time. */
  id?: string
  /** As "HH:mm". */
  start: string
  end: string
  startTimestamp: number
  endTimestamp: number
}

export const dayOf = (date: Date): Day => ({
  year: date.getFullYear(),
  month: date.getMonth(),
  day: date.getDate(),
})

/** The number of months from `other` to `one`, which is negative if `one` is earlier. */
export const monthsApart = (one: Month, other: Month) =>
  (one.year - other.year) * 12 + one.month - other.month

export const toCalendarSlot = ({ id, startDate, endDate }: AvailabilitySlot): CalendarSlot => ({
  id,
  ...dayOf(new Date(startDate)),
  start: formatDateValue(startDate, 'HH:mm'),
  end: formatDateValue(endDate, 'HH:mm'),
  startTimestamp: startDate,
  endTimestamp: endDate,
})

const ordinalEndings: Record<string, string> = { one: 'st', two: 'nd', few: 'rd', other: 'th' }

/** Returns the values to insert into a translated text, such as `['Monday', 'March', '22nd', 2027, '23:30']`. */
export function reviewValues({ year, month, day, start }: CalendarSlot, locale: string): (string | number)[] {
  const date = new Date(year, month, day)
  const weekday = format.capitalize(date.toLocaleDateString(locale, { weekday: 'long' }))
  const monthName = format.capitalize(monthBesideDay(date, locale)!)
  const ordinal = `${day}${ordinalEndings[new Intl.PluralRules('en', { type: 'ordinal' }).select(day)]}`
  return [weekday, ...(locale === 'en' ? [monthName, ordinal] : [day, monthName]), year, start]
}

export const minutesOf = ({ startTimestamp, endTimestamp }: CalendarSlot) =>
  Math.floor((endTimestamp - startTimestamp) / 60_000)
