import type { AvailabilitySlot } from '@/types/slot'
import { formatMoment, type Period } from '../meetingTexts'

type Meeting = Period & Pick<AvailabilitySlot, 'id' | 'isFreeReason' | 'serviceType'>

/** As the calendar writes days. */
export const dayOf = (moment?: number) => formatMoment(moment, 'YYYY/MM/DD')

/** Why and how a meeting is paid: the key of its text in the legend. */
function reasonOf({ isFreeReason, serviceType }: Meeting): string {
  if (isFreeReason) return isFreeReason
  return serviceType === 'SUB' ? 'onlyWithSubscription' : serviceType?.toLowerCase() || 'ffs'
}

export const toTimeOption = (meeting: Meeting) => ({
  /** No two meetings of a specialist start together. */
  value: meeting.startDate,
  label: `${formatMoment(meeting.startDate, 'HH:mm')} - ${formatMoment(meeting.endDate, 'HH:mm')}`,
  appId: meeting.id,
  reason: reasonOf(meeting),
})

export type TimeOption = ReturnType<typeof toTimeOption>

export const timeOptionsOf = (slots: AvailabilitySlot[], day: string) =>
  slots.filter(({ startDate }) => dayOf(startDate) === day).map(toTimeOption)
