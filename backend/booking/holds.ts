import type { AvailabilitySlot } from '@/types/slot'
import { isHeld, isOpenOffer, takesTime, type Meeting } from '../appointments/meeting'
import { addMeeting, meetingsIn, meetingsOf, setStatus } from '../appointments/records'
import { offeredSlot, slotsOf } from '../appointments/slots'
import { push } from '../people/messageSocket'
import type { Person, Specialist } from '../people/person'
import { findSpecialist } from '../people/records'
import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'
import { minute } from '../server/time'

/** A time with a specialist that the one who asks may book, or has booked. */
export interface Choice {
  specialist: Specialist
  /** As it is offered, whatever the client has chosen since. */
  slot: AvailabilitySlot
  /** Absent for one of the usual hours that nobody holds. */
  meeting?: Meeting
}

interface Hold {
  slot: AvailabilitySlot
  until: number
  /** The specialist has made the appointment, and gets it back as it was. */
  wasOffered: boolean
}

const timeToPay = 20 * minute

/** By the appointment's id. */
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
  const meetings = meetingsOf(state, specialist.id).filter(takesTime)
  const own = client && meetings.find((meeting) => meeting.clientId === client.id && isChosen(meeting))
  if (own) return { specialist, meeting: own, slot: holdsIn(state).get(own.id)?.slot ?? offeredSlot(own) }

  const slot = slotsOf(state, specialist).find(isChosen)
  if (!slot) throw unavailable()
  return { specialist, slot, meeting: meetings.find(({ id }) => id === slot.id) }
}

/** Keeps the time for the client while she pays. */
export function hold(state: State, client: Person, choice: Choice): Meeting {
  const { meeting: known, slot, specialist } = choice
  if (known && isHeld(known)) return known
  if (known && known.status !== 'WAITING') {
    throw new Refusal({ errorMessage: 'You have already booked this appointment' })
  }
  if (slot.startDate <= Date.now()) throw unavailable()

  const wasOffered = !!known && !isGroup(known)
  const meeting = wasOffered ? takeOffer(state, client, known) : addPlace(state, client, choice)
  // She has changed her mind about the time.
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

/** For one of the usual hours, or one place in a group. */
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
    title: titleOf({ specialist, slot, meeting: group }),
    specialistId: specialist.id,
    clientId: client.id,
    sessionTypeCode: slot.sessionTypeCode ?? place,
    price: slot.price ?? price,
    currency: slot.currency ?? currency,
  }
  return addMeeting(state, { ...fields, status: 'TERMS ACCEPTED' }, { by: client.id })
}

export const titleOf = ({ meeting, specialist }: Choice) => meeting?.title ?? specialist.practice.appTitle

/** Gives the client minutes to pay, or all the time until they meet for money that is under way. */
export function renewHold(state: State, meeting: Meeting, { awaitsPayment = false } = {}): void {
  const held = holdsIn(state).get(meeting.id)
  if (held) held.until = awaitsPayment ? meeting.startDate : Date.now() + timeToPay
  meeting.awaitsPayment = awaitsPayment
}

export function endHold(state: State, meeting: Meeting): void {
  holdsIn(state).delete(meeting.id)
  meeting.awaitsPayment = false
}

/** The time is on offer again. */
function release(state: State, meeting: Meeting): void {
  const held = holdsIn(state).get(meeting.id)
  endHold(state, meeting)
  if (!held || !isHeld(meeting)) return

  const { clientId, specialistId, isPrivate } = meeting
  if (held.wasOffered) {
    const { price, sessionTypeCode } = held.slot
    Object.assign(meeting, { price, sessionTypeCode, clientId: isPrivate ? clientId : undefined })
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
