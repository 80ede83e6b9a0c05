import { minutesOfClock } from '@/core/formats/clock'
import { utcHHmm } from '@/core/formats/dates'

export const minute = 60_000

/** The number of minutes in a duration such as "01:30", or 0 if it is invalid. */
export const minutesOf = (duration: string) => minutesOfClock(duration) || 0

export const durationOf = (minutes: number) => utcHHmm(minutes * minute) ?? ''

export const usualDuration = '00:30'
