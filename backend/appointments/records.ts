import type { AppointmentStatus } from '@/types/appointmentStatus'
import { push } from '../people/messageSocket'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'
import { freeMeetingsOf, partiesOf, type Cause, type Meeting } from './meeting'
import { seededMeetings } from './seed'

/** All appointments. Booking, the lists and the video sessions work on the same records. */
export const meetingsIn = remember(seededMeetings)

export const meetingsOf = (state: State, personId: number) =>
  meetingsIn(state).filter((meeting) => partiesOf(meeting).includes(personId))

/** In a group meeting, each client has a separate appointment. Returns all of them, even cancelled ones. */
export const childrenOf = (state: State, { id }: Meeting) =>
  meetingsIn(state).filter(({ parentId }) => parentId === id)

/** Finds an appointment for one of its two parties. Anybody else is told that it doesn't exist. */
export function meetingFor(state: State, id: string | undefined, personId: number): Meeting {
  const meeting = meetingsOf(state, personId).find((candidate) => candidate.id === id)
  if (!meeting) throw new Refusal({ errorMessage: 'There is no such appointment' })
  return meeting
}

export function addMeeting(
  state: State,
  fields: Omit<Meeting, 'id' | 'audit'> & { id?: string },
  cause?: Cause,
) {
  const meeting: Meeting = { ...fields, id: fields.id || crypto.randomUUID(), audit: [] }
  meetingsIn(state).push(meeting)
  setStatus(state, meeting, meeting.status, cause)
  return meeting
}

/**
 * Call this after every change, even if the status stays the same: it adds the change to the history and notifies both
 * parties.
 */
export function setStatus(state: State, meeting: Meeting, status: AppointmentStatus, cause?: Cause): void {
  meeting.status = status
  meeting.audit.push({ date: Date.now(), status, ...cause })
  for (const party of partiesOf(meeting)) push(state, party, { type: 'appStatusUpdated' })
}

/** Deletes an appointment that nobody has booked. The specialist gets back the free meetings that it used up. */
export function deleteOffer(state: State, offer: Meeting, cause: Cause): void {
  const { practice } = personById(state, offer.specialistId)
  if (practice) practice.freeMeets += freeMeetingsOf(offer)
  setStatus(state, offer, 'DELETED', cause)
}

/** Lets the session begin. If it is by video, both parties are notified that they can join. */
export function makeReady(state: State, meeting: Meeting, cause?: Cause): void {
  setStatus(state, meeting, 'READY', cause)
  const { id, startDate, specialistId, clientId, sessionTypeCode } = meeting
  if (!clientId || sessionTypeCode === 'Offline') return
  push(state, clientId, { type: 'joinAppointment', data: id })
  const startable = { appUuid: id, startDate, clientName: nameOf(personById(state, clientId)) }
  push(state, specialistId, { type: 'startAppointment', data: id, ...startable })
}
