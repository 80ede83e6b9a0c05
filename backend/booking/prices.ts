/*
 * Works out a client's price in a fixed order: the asked price, the first-meeting discount, then
 * the client's benefits. It only reads the state; using up a session is left to the caller, who
 * gets the chosen benefit with the price.
 */
import { roundToCents } from '@/core/formats/money'
import type { AvailabilitySlot } from '@/types/slot'
import { isUnbooked, blocksTime, type FreeReason } from '../appointments/meeting'
import { meetingsOf } from '../appointments/records'
import { benefitsOf, type Benefit } from '../benefits/records'
import { sponsors } from '../benefits/sponsors'
import type { Person, Specialist } from '../people/person'
import type { State } from '../server/state'

/** What one client pays for one slot. */
export interface OwnPrice {
  price: number
  freeReason?: FreeReason
  /** The client's benefit that covers the price. Missing if the client pays. */
  benefit?: Benefit
}

/**
 * Returns what the client pays for the slot, after discounts and benefits. Without a client, returns the price for a
 * new client.
 */
export function ownPriceOf(
  state: State,
  client: Person | undefined,
  specialist: Specialist,
  slot: AvailabilitySlot,
): OwnPrice {
  const { price: listPrice, preferences } = specialist.practice
  const { price: asked = listPrice, free } = slot
  // Somebody who isn't signed in counts as new. With an asked price of 200 and a discount of 25, a
  // new client pays 150 and a returning one 200.
  const discount = client && hasMet(state, client, specialist) ? 0 : Number(preferences.firstMeetingDiscount)
  const price = roundToCents(asked * (1 - discount / 100))
  // This comes before the benefits, so a meeting that is free anyway never costs the client a
  // session. A discount of 100 ends here too.
  if (free || !price) return { price: 0, freeReason: 'freeMeeting' }

  const benefits = client ? benefitsOf(state, client.id).filter(({ sessionsLeft }) => sessionsLeft > 0) : []
  // The first benefit that covers the slot wins, in the order of the client's records.
  const benefit = benefits.find((one) => covers(one, specialist, slot))
  if (!benefit) return { price }
  const isClinic = sponsors[benefit.sponsor].kind === 'clinic'
  return { price: 0, freeReason: isClinic ? 'subscription' : 'companyBenefits', benefit }
}

/**
 * A clinic's benefit covers "SUB" and "FFSUB" slots of that same clinic. Other sponsors cover
 * anything but "SUB", if the practice accepts one of their codes.
 */
function covers({ sponsor }: Benefit, { practice }: Specialist, { serviceType }: AvailabilitySlot): boolean {
  if (sponsors[sponsor].kind === 'clinic') {
    return practice.clinicCode === sponsor && (serviceType === 'SUB' || serviceType === 'FFSUB')
  }
  const taken = sponsor === 'pelka' ? ['COMPANY_SESSIONS', 'PELKA_WELLBEING'] : ['COMPANY_SESSIONS']
  return serviceType !== 'SUB' && practice.benefits.some((code) => taken.includes(code))
}

const hasMet = (state: State, client: Person, specialist: Specialist) =>
  meetingsOf(state, client.id).some(
    (meeting) => meeting.specialistId === specialist.id && blocksTime(meeting) && !isUnbooked(meeting),
  )
