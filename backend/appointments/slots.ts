import type { AvailabilitySlot } from '@/types/slot'
import type { Practice, Specialist } from '../people/person'

const hour = 60 * 60 * 1000
const hours = [8, 9, 10, 11, 12, 14, 15, 16, 17, 18, 19]

/** The days from today on which a specialist can be booked. */
const bookableDays: Record<Practice['free'], number[]> = {
  week: [0, 1, 2, 3, 4, 5, 6],
  nextMonth: [36, 37, 39],
  none: [],
  chatOnly: [],
}

/**
 * A specialist's free times from now on; always the same ones for the same day. The first of a day is an appointment
 * that the specialist offers, with an id; the others are open slots.
 */
export function slotsOf(specialist: Specialist, now = Date.now()): AvailabilitySlot[] {
  return bookableDays[specialist.practice.free].flatMap((days) => {
    const taken = (index: number) => (specialist.id + days + index) % 3 === 0
    return hours
      .filter((_, index) => !taken(index))
      .map((start, index) =>
        slotAt(specialist, new Date(now).setHours(start + days * 24, 0, 0, 0), index === 0),
      )
      .filter(({ startDate }) => startDate > now)
  })
}

function slotAt({ id, practice }: Specialist, startDate: number, offered: boolean): AvailabilitySlot {
  return {
    id: offered ? `${id}-${startDate}` : '',
    startDate,
    endDate: startDate + hour,
    startDateStr: new Date(startDate).toISOString(),
    price: practice.price,
    currency: practice.currency,
    sessionTypeCode: practice.place,
  }
}
