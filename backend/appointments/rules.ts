/*
 * Works out what a client sees before booking a slot: the price of a first session, and the slot's
 * details with the specialist's. `bookingOf` takes its price from `ownPriceOf`.
 */
import type { BookingAppDetails } from '@/types/booking'
import type { AvailabilitySlot } from '@/types/slot'
import { nameOf, photoOf, type Specialist } from '../people/person'
import { Refusal } from '../server/routes'
import type { State } from '../server/state'
import { slotsOf } from './slots'

/** What the signed-in client pays for a first session. */
export const ownPriceOf = ({ practice: { price, firstPrice = price, freeReason } }: Specialist) => ({
  price: firstPrice,
  free: firstPrice === 0,
  isFreeReason: freeReason,
})

export function bookingOf(
  state: State,
  specialist: Specialist | undefined,
  isChosen: (slot: AvailabilitySlot) => boolean,
): BookingAppDetails {
  // The slot is looked up again on each call, so one that has gone is refused. An unknown
  // specialist gets the same message.
  const slot = specialist && slotsOf(state, specialist).find(isChosen)
  if (!slot) throw new Refusal({ errorMessage: 'This appointment is no longer available' })
  // Without a `firstPrice`, the usual price applies; a `firstPrice` of 0 is kept and makes the
  // session free.
  const { price, ...ownPrice } = ownPriceOf(specialist)
  return {
    ...ownPrice,
    initialPrice: price,
    currency: specialist.practice.currency,
    appUUID: slot.id,
    startDate: slot.startDate,
    endDate: slot.endDate,
    sessionTypeCode: slot.sessionTypeCode,
    specialist: nameOf(specialist),
    providerUrl: specialist.practice.pemixUrl,
    providerPhotoSrc: `/rest${photoOf(specialist)}`,
  }
}
