import { minutesOfClock } from '@/core/formats/clock'
import { clockText } from '@/core/formats/dates'

const minutesADay = 24 * 60

/** Today's noon decides, so that the day on which the clocks change has one offset too. */
const minutesAheadOfUtc = () => -new Date(new Date().setHours(12)).getTimezoneOffset()

const shifted = (time: string, minutes: number) =>
  clockText((minutesOfClock(time) + minutes + minutesADay) % minutesADay)

/** A time of day such as "09:30", from UTC to the user's clock and back. */
export const toLocalTime = (utcTime: string) => shifted(utcTime, minutesAheadOfUtc())
export const toUtcTime = (localTime: string) => shifted(localTime, -minutesAheadOfUtc())
