import type { AvailabilitySlot } from '@/types/slot'
import type { Practice, Specialist } from '../people/person'
import type { State } from '../server/state'
import { isOpenOffer, overlaps, takesTime, type Meeting } from './meeting'
import { meetingsOf } from './records'

const hour = 60 * 60 * 1000
const hours = [8, 9, 10, 11, 12, 14, 15, 16, 17, 18, 19]

/** The days from today on which a specialist can be booked. */
const bookableDays: Record<Practice['free'], number[]> = {
  week: [0, 1, 2, 3, 4, 5, 6],
  nextMonth: [36, 37, 39],
  none: [],
  chatOnly: [],
}

/** What a client can book with a specialist from now on: the open offers, and the usual hours that nothing takes. */
export function slotsOf(state: State, specialist: Specialist, now = Date.now()): AvailabilitySlot[] {
  const meetings = meetingsOf(state, specialist.id)
  const free = usualSlots(specialist)
    .filter((slot) => !meetings.some((meeting) => takesTime(meeting) && overlaps(meeting, slot)))
    // An appointment that was given up keeps its id.
    .map((slot) => (meetings.some(({ id }) => id === slot.id) ? { ...slot, id: '' } : slot))
  return [...free, ...meetings.filter(isOpenOffer).map(offeredSlot)]
    .filter(({ startDate }) => startDate > now)
    .sort((one, other) => one.startDate - other.startDate)
}

export function offeredSlot(meeting: Meeting): AvailabilitySlot {
  const { id, startDate, endDate, price, currency, sessionTypeCode, free, serviceType } = meeting
  const startDateStr = new Date(startDate).toISOString()
  return { id, startDate, endDate, startDateStr, price, currency, sessionTypeCode, free, serviceType }
}

/**
 * Always the same ones for the same day. The first of a day counts as an appointment that the specialist offers, and
 * has an id; the others are open slots. None of them is a `Meeting` until somebody holds it.
 */
function usualSlots(specialist: Specialist): AvailabilitySlot[] {
  return bookableDays[specialist.practice.free].flatMap((days) => {
    const taken = (index: number) => (specialist.id + days + index) % 3 === 0
    return hours
      .filter((_, index) => !taken(index))
      .map((start, index) => slotAt(specialist, new Date().setHours(start + days * 24, 0, 0, 0), index))
  })
}

function slotAt({ id, practice }: Specialist, startDate: number, index: number): AvailabilitySlot {
  const { serviceTypes = [] } = practice
  return {
    id: index === 0 ? `${id}-${startDate}` : '',
    startDate,
    endDate: startDate + hour,
    startDateStr: new Date(startDate).toISOString(),
    price: practice.price,
    currency: practice.currency,
    sessionTypeCode: practice.place,
    serviceType: serviceTypes[index % serviceTypes.length],
  }
}
