import { minutesOfClock } from '@/core/formats/clock'
import { clockText } from '@/core/formats/dates'

const minutesADay = 24 * 60

/** The offset from UTC in minutes. It is taken at noon, so that it stays the same all day when the clocks change. */
const minutesAheadOfUtc = () => -new Date(new Date().setHours(12)).getTimezoneOffset()

const shifted = (time: string, minutes: number) =>
  clockText((minutesOfClock(time) + minutes + minutesADay) % minutesADay)

/** Converts a time of day such as "09:30" from UTC to the user's time zone, and back. */
export const toLocalTime = (utcTime: string) => shifted(utcTime, minutesAheadOfUtc())
export const toUtcTime = (localTime: string) => shifted(localTime, -minutesAheadOfUtc())
