import type { BookingAppDetails } from '@/types/booking'

/** Returns the message about how late a meeting can be rescheduled, or undefined if the back end sends none. */
export function rescheduleRule({ rescheduleConstraintObj }: BookingAppDetails) {
  const { translationKey: key, translationParams: values } = rescheduleConstraintObj ?? {}
  if (!key) return undefined
  if (!values?.bufferHours) return { key, values: {} }
  const isPlural = parseInt(String(values.bufferHours)) > 1
  return { key: isPlural ? key : 'appointments.resscheduleBufferHour', values }
}
