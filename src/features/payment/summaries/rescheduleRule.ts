import type { BookingAppDetails } from '@/types/booking'

/** The text that tells how late a meeting can be moved; nothing when the back end names none. */
export function rescheduleRule({ rescheduleConstraintObj }: BookingAppDetails) {
  const { translationKey: key, translationParams: values } = rescheduleConstraintObj ?? {}
  if (!key) return undefined
  if (!values?.bufferHours) return { key, values: {} }
  const isPlural = parseInt(String(values.bufferHours)) > 1
  return { key: isPlural ? key : 'appointments.resscheduleBufferHour', values }
}
