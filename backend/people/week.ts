import type { Availability } from '@/types/practice'

/**
 * A specialist's working hours for each weekday, and absences. The hours are in UTC, but the weekdays are those of the
 * specialist's time zone.
 */
export interface Week extends Availability {
  outOfOffice: { checked: boolean; range: { from: number; to: number } }[]
}

/** The codes of the weekdays, in the order of `Date.getDay`. */
export const weekdayCodes = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY']
