import type { AvailabilitySlot } from '@/types/slot'
import { formatMoment, type Period } from '../meetingTexts'

type Meeting = Period & Pick<AvailabilitySlot, 'id' | 'isFreeReason' | 'serviceType'>

/** The day in the format of the calendar component. */
export const dayOf = (moment?: number) => formatMoment(moment, 'YYYY/MM/DD')

/** Returns "ffs" (fee for service) if every client pays, otherwise the reason why the meeting can be free. */
function reasonOf({ isFreeReason, serviceType }: Meeting): string {
  if (isFreeReason) return isFreeReason
  return serviceType === 'SUB' ? 'onlyWithSubscription' : serviceType?.toLowerCase() || 'ffs'
}

export const toTimeOption = (meeting: Meeting) => ({
  /** The start identifies a meeting, because a specialist never has two at the same time. */
  value: meeting.startDate,
  label: `${formatMoment(meeting.startDate, 'HH:mm')} - ${formatMoment(meeting.endDate, 'HH:mm')}`,
  appId: meeting.id,
  reason: reasonOf(meeting),
})

export type TimeOption = ReturnType<typeof toTimeOption>

export const timeOptionsOf = (slots: AvailabilitySlot[], day: string) =>
  slots.filter(({ startDate }) => dayOf(startDate) === day).map(toTimeOption)
