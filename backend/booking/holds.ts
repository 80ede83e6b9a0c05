import type { AvailabilitySlot } from '@/types/slot'
import { isHeld, isOpenOffer, blocksTime, type Meeting } from '../appointments/meeting'
import { addMeeting, meetingsIn, meetingsOf, setStatus } from '../appointments/records'
import { offeredSlot, slotsOf } from '../appointments/slots'
import { push } from '../people/messageSocket'
import type { Person, Specialist } from '../people/person'
import { findSpecialist } from '../people/records'
import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'
import { minute } from '../server/time'

/** A time with a specialist that the client can book, or has booked already. */
export interface Choice {
  specialist: Specialist
  /** The slot as the specialist offered it, before the client chose between online and the office. */
  slot: AvailabilitySlot
  /** A free slot has no meeting until a client begins to book the slot. */
  meeting?: Meeting
}

interface Hold {
  slot: AvailabilitySlot
  until: number
  /** The specialist had offered this appointment. If the client doesn't book it, it becomes an offer again. */
  wasOffered: boolean
}

const timeToPay = 20 * minute

/** The times that are reserved for clients while they pay, by the appointment's id. */
const holdsIn = remember(() => new Map<string, Hold>())

export const unavailable = () => new Refusal({ errorMessage: 'This appointment is no longer available' })

export function choiceById(state: State, client: Person | undefined, id: string): Choice {
  const known = meetingsIn(state).find((meeting) => meeting.id === id)
  const specialist = findSpecialist(state, 'id', known?.specialistId ?? id.split('-')[0])
  return choose(state, client, specialist, (one) => one.id === id || one.parentId === id)
}

export const choiceByStart = (state: State, client: Person | undefined, slug: string, start: string) =>
  choose(state, client, findSpecialist(state, 'pemixUrl', slug), (one) => one.startDate === Number(start))

function choose(
  state: State,
  client: Person | undefined,
  specialist: Specialist | undefined,
  isChosen: (one: Pick<AvailabilitySlot, 'id' | 'startDate'> & { parentId?: string }) => boolean,
): Choice {
  if (!specialist) throw unavailable()
  const meetings = meetingsOf(state, specialist.id).filter(blocksTime)
  const own = client && meetings.find((meeting) => meeting.clientId === client.id && isChosen(meeting))
  if (own) return { specialist, meeting: own, slot: holdsIn(state).get(own.id)?.slot ?? offeredSlot(own) }

  const slot = slotsOf(state, specialist).find(isChosen)
  if (!slot) throw unavailable()
  return { specialist, slot, meeting: meetings.find(({ id }) => id === slot.id) }
}

/** Reserves the time while the client pays. */
export function hold(state: State, client: Person, choice: Choice): Meeting {
  const { meeting: known, slot, specialist } = choice
  if (known && isHeld(known)) return known
  if (known && known.status !== 'WAITING') {
    throw new Refusal({ errorMessage: 'You have already booked this appointment' })
  }
  if (slot.startDate <= Date.now()) throw unavailable()

  const wasOffered = !!known && !isGroup(known)
  const meeting = wasOffered ? takeOffer(state, client, known) : addPlace(state, client, choice)
  // Frees other times that the client has reserved with this specialist, unless their payment is being confirmed.
  meetingsOf(state, client.id)
    .filter(({ specialistId, awaitsPayment }) => specialistId === specialist.id && !awaitsPayment)
    .forEach((other) => release(state, other))
  holdsIn(state).set(meeting.id, { slot, wasOffered, until: Date.now() + timeToPay })
  return meeting
}

const isGroup = (meeting: Meeting) => isOpenOffer(meeting) && (meeting.places ?? 1) > 1

function takeOffer(state: State, client: Person, offer: Meeting): Meeting {
  offer.isPrivate = !!offer.clientId
  offer.clientId = client.id
  setStatus(state, offer, 'TERMS ACCEPTED', { by: client.id })
  return offer
}

/** Creates an appointment for a free slot, or for one place in a group meeting. */
function addPlace(state: State, client: Person, { specialist, slot, meeting: group }: Choice): Meeting {
  const { startDate, endDate, serviceType, free } = slot
  const { price, currency, place } = specialist.practice
  const fields = {
    startDate,
    endDate,
    serviceType,
    free,
    id: group ? undefined : slot.id,
    parentId: group?.id,
    billingLegal: (group ?? slot).billingLegal,
    title: titleOf({ specialist, slot, meeting: group }),
    description: group?.description,
    specialistId: specialist.id,
    clientId: client.id,
    sessionTypeCode: slot.sessionTypeCode ?? place,
    price: slot.price ?? price,
    currency: slot.currency ?? currency,
  }
  return addMeeting(state, { ...fields, status: 'TERMS ACCEPTED' }, { by: client.id })
}

export const titleOf = ({ meeting, specialist }: Choice) => meeting?.title ?? specialist.practice.appTitle

/**
 * Gives the client 20 more minutes to pay. If she has paid and the payment is still being confirmed, the time stays
 * reserved until the appointment begins.
 */
export function renewHold(state: State, meeting: Meeting, { awaitsPayment = false } = {}): void {
  const held = holdsIn(state).get(meeting.id)
  if (held) held.until = awaitsPayment ? meeting.startDate : Date.now() + timeToPay
  meeting.awaitsPayment = awaitsPayment
}

export function endHold(state: State, meeting: Meeting): void {
  holdsIn(state).delete(meeting.id)
  meeting.awaitsPayment = false
}

/** Ends a reservation, so that others can book the time. */
function release(state: State, meeting: Meeting): void {
  const held = holdsIn(state).get(meeting.id)
  endHold(state, meeting)
  if (!held || !isHeld(meeting)) return

  const { clientId, specialistId, isPrivate } = meeting
  if (held.wasOffered) {
    const { price, sessionTypeCode } = held.slot
    Object.assign(meeting, { price, sessionTypeCode, clientId: isPrivate ? clientId : undefined })
    // The next client may not read who had begun to book this appointment.
    meeting.audit.splice(meeting.audit.findIndex(({ by }) => by === clientId))
    setStatus(state, meeting, 'WAITING')
  } else {
    meetingsIn(state).splice(meetingsIn(state).indexOf(meeting), 1)
    push(state, specialistId, { type: 'appStatusUpdated' })
  }
  if (clientId && !isPrivate) push(state, clientId, { type: 'appStatusUpdated' })
}

export function endStaleHolds(state: State): void {
  const isStale = ({ id }: Meeting) => (holdsIn(state).get(id)?.until ?? Infinity) <= Date.now()
  for (const meeting of meetingsIn(state).filter(isStale)) release(state, meeting)
}
