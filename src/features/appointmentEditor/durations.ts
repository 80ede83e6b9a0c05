import { minutesOfClock } from '@/core/formats/clock'
import { utcHHmm } from '@/core/formats/dates'

export const minute = 60_000

/** The length that a duration "HH:mm" names; 0 when it names none. */
export const minutesOf = (duration: string) => minutesOfClock(duration) || 0

export const durationOf = (minutes: number) => utcHHmm(minutes * minute) ?? ''

export const usualDuration = '00:30'
