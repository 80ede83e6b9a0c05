import { utcHHmm } from '@/core/formats/dates'

export const minute = 60_000

/** The length that a duration "HH:mm" names; 0 when it names none. */
export function minutesOf(duration: string): number {
  const [hours = 0, minutes = 0] = duration.split(':').map(Number)
  return 60 * hours + minutes || 0
}

export const durationOf = (minutes: number) => utcHHmm(minutes * minute) ?? ''

export const usualDuration = '00:30'
