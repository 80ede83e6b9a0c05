import type { AvailabilitySlot } from '@/types/slot'
import type { Specialist } from '../people/person'
import type { State } from '../server/state'
import { minute } from '../server/time'
import { isOpenOffer, overlaps, blocksTime, type Meeting } from './meeting'
import { childrenOf, meetingsOf } from './records'
import { hoursByDay, type Hour } from './weekHours'

/** The times that clients can book: the specialist's free hours, and appointments that the specialist offers. */
export function slotsOf(state: State, specialist: Specialist, now = Date.now()): AvailabilitySlot[] {
  const meetings = meetingsOf(state, specialist.id)
  const earliest = now + Math.max(0, Number(specialist.practice.preferences.meetingExpiration) || 0) * minute
  const free = usualSlots(specialist, now)
    .filter((slot) => !meetings.some((meeting) => blocksTime(meeting) && overlaps(meeting, slot)))
    // A slot loses its id if an earlier booking has used this id, because each appointment needs its own.
    .map((slot) => (meetings.some(({ id }) => id === slot.id) ? { ...slot, id: '' } : slot))
  const offers = meetings.filter((meeting) => isOpenOffer(meeting) && !isFull(state, meeting))
  return [...free, ...offers.map(offeredSlot)]
    .filter(({ startDate }) => startDate > earliest)
    .sort((one, other) => one.startDate - other.startDate)
}

const isFull = (state: State, group: Meeting) =>
  childrenOf(state, group).filter(blocksTime).length >= (group.places ?? 1)

export function offeredSlot(meeting: Meeting): AvailabilitySlot {
  const { id, startDate, endDate, price, currency, sessionTypeCode, free, serviceType } = meeting
  const startDateStr = new Date(startDate).toISOString()
  return { id, startDate, endDate, startDateStr, price, currency, sessionTypeCode, free, serviceType }
}

function usualSlots(specialist: Specialist, now: number): AvailabilitySlot[] {
  const { week } = specialist.practice
  const isAway = ({ startDate, endDate }: Hour) =>
    week.outOfOffice.some(({ checked, range }) => checked && range.from < endDate && startDate < range.to)
  return hoursByDay(week, specialist.timezone, now).flatMap((hours) =>
    hours.filter((hour) => !isAway(hour)).map((hour, index) => slotOf(specialist, hour, index)),
  )
}

function slotOf(
  { id, practice }: Specialist,
  { startDate, endDate, range }: Hour,
  index: number,
): AvailabilitySlot {
  return {
    // Only the first slot of a day has an id, so the demo data covers both ways to book: by id and by start time.
    id: index === 0 ? `${id}-${startDate}` : '',
    startDate,
    endDate,
    startDateStr: new Date(startDate).toISOString(),
    price: range.isFree ? 0 : range.price,
    currency: range.currency,
    sessionTypeCode: practice.week.meetingType,
    serviceType: range.serviceType ?? undefined,
    billingLegal: range.billingLegal ?? undefined,
  }
}
