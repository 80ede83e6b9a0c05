/*
 * Holds the checks and effects that bookings share. `checkBooking` turns an id into a held meeting
 * with its current price, and `confirmBooking` makes that meeting final and mails both parties.
 * `giveBackBenefits` runs apart from requests, as one of the booking ticks, and undoes the use of
 * a benefit after a cancellation.
 */
import type { SessionTypeCode } from '@/types/slot'
import { isHeld, partiesOf, type Meeting } from '../appointments/meeting'
import { meetingsIn, setStatus } from '../appointments/records'
import { benefitsOf } from '../benefits/records'
import { timeText } from '../files/wording'
import { refuseBlocked } from '../people/blocking'
import { mail } from '../people/mail'
import { nameOf, type Person } from '../people/person'
import { personById } from '../people/records'
import { Refusal } from '../server/routes'
import type { State } from '../server/state'
import { choiceById, endHold, type Choice } from './holds'
import { ownPriceOf, type OwnPrice } from './prices'

/** The price for this client. Throws if the meeting is only for a clinic's subscribers and the client isn't one. */
export function priceOf(state: State, client: Person | undefined, { specialist, slot }: Choice): OwnPrice {
  const own = ownPriceOf(state, client, specialist, slot)
  if (slot.serviceType === 'SUB' && own.freeReason !== 'subscription') {
    throw new Refusal({
      translationKey: 'appointments.appointmentForSubscriberOnly',
      errorMessage: 'This meeting is for the clinic’s subscribers',
    })
  }
  return own
}

/**
 * Returns the appointment that is reserved for the client, or throws if it can't be booked. `place` is "Online" or
 * "Offline" (at the office).
 */
export function checkBooking(state: State, client: Person, id: unknown, place: unknown) {
  // The lookup prefers the client's own meeting, so a place held in a group is found by its own id
  // or by the group's.
  const choice = choiceById(state, client, String(id))
  const { meeting, slot, specialist } = choice
  refuseBlocked(state, specialist.id, client.id)
  if (!meeting || !isHeld(meeting)) {
    throw new Refusal({ errorMessage: 'This appointment is booked already, or its terms aren’t accepted' })
  }
  // "Both" is an offer, not a place: such a slot accepts "Online" or "Offline", while an "Online"
  // slot accepts just "Online". The slot is used because it keeps the specialist's offer as it was
  // before the client chose.
  const places: unknown[] = slot.sessionTypeCode === 'Both' ? ['Online', 'Offline'] : [slot.sessionTypeCode]
  if (!places.includes(place)) throw new Refusal({ errorMessage: 'The meeting can’t take place there' })
  if (place === 'Offline' && client.isOfficeBanned) {
    throw new Refusal({ translationKey: 'bookingWizard.corporateNoOffline' })
  }
  // The price is worked out again at this moment, so a benefit used up since the terms were
  // accepted no longer counts.
  return { meeting, specialist, place: place as SessionTypeCode, ...priceOf(state, client, choice) }
}

export function confirmBooking(state: State, meeting: Meeting): void {
  // The hold must go, or `endStaleHolds` would still find this meeting once its time runs out.
  endHold(state, meeting)
  setStatus(state, meeting, 'BOOKED', { by: meeting.clientId })
  const { practice } = personById(state, meeting.specialistId)
  // Adds an entry for each booking, so a client who books twice is listed twice.
  if (practice && meeting.clientId) (practice.buyers ??= []).push(meeting.clientId)
  for (const party of partiesOf(meeting)) mailBooking(state, meeting, personById(state, party))
}

export function mailBooking(state: State, meeting: Meeting, reader: Person): void {
  const names = partiesOf(meeting).map((id) => nameOf(personById(state, id)))
  // Each reader gets the time in their own timezone, so the two parties' mails can name different
  // hours.
  const start = timeText(meeting.startDate, reader.timezone)
  const place = meeting.sessionTypeCode === 'Offline' ? 'at the office' : 'online'
  const progress = isHeld(meeting) ? 'is reserved until the payment is confirmed' : 'is booked'
  mail(state, reader, `The meeting of ${names.join(' and ')} on ${start}, ${place}, ${progress}.`)
}

/** Clients who used a free session from their company or clinic get it back if the appointment is cancelled. */
export function giveBackBenefits(state: State): void {
  for (const meeting of meetingsIn(state)) {
    const { status, clientId, sponsor } = meeting
    if (status !== 'CANCELED' || !clientId || !sponsor) continue
    const benefit = benefitsOf(state, clientId).find((one) => one.sponsor === sponsor)
    if (benefit) benefit.sessionsLeft++
    // Clearing the sponsor makes the return happen once. A count of 2 becomes 3 on the first run,
    // and the next run skips the meeting.
    meeting.sponsor = undefined
  }
}
