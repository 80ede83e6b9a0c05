import type { Availability } from '@/types/practice'

/** When a specialist can be booked. The weekdays are those of the specialist's time zone, the hours are in UTC. */
export interface Week extends Availability {
  outOfOffice: { checked: boolean; range: { from: number; to: number } }[]
}

/** The codes of the weekdays, in the order of `Date.getDay`. */
export const weekdayCodes = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY']
