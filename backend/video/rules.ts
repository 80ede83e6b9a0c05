/*
 * Decides who may enter a video session, and when. `placeOf` turns an appointment id and a user
 * into a `Place`, which the routes and the heartbeat socket pass on to the checks here.
 * `endOverdueSessions` runs on the server's ticks and closes sessions whose time is up.
 */
import type { AppointmentStatus } from '@/types/appointmentStatus'
import type { Party } from '@/types/videoSession'
import { isOver, type Meeting } from '../appointments/meeting'
import { meetingsIn, setStatus } from '../appointments/records'
import type { Person } from '../people/person'
import { Refusal } from '../server/routes'
import type { State } from '../server/state'
import { heartbeatOf, parties, videoSessionOf } from './records'

const joinable: AppointmentStatus[] = ['READY', 'STARTED']

const notAllowed = () =>
  new Refusal({ errorCode: -1, errorMessage: 'You are not allowed to perform this operation!' })

export const personIdOf = (meeting: Meeting, party: Party) =>
  party === 'provider' ? meeting.specialistId : meeting.clientId

/** Finds a video session and the user's role in it. Throws if the user has no role, or not the `claimed` one. */
export function placeOf(state: State, id: string | undefined, user: Person, claimed?: string) {
  const meeting = meetingsIn(state).find((candidate) => candidate.id === id)
  const party = meeting && parties.find((side) => personIdOf(meeting, side) === user.id)
  // Refusals come before `videoSessionOf`, which creates a missing session, so a refused request
  // leaves no session behind.
  if (!party || (claimed && claimed !== party) || meeting.sessionTypeCode === 'Offline') throw notAllowed()
  const session = videoSessionOf(state, meeting.id)
  return { meeting, party, user, session, seat: session.seats[party] }
}

export type Place = ReturnType<typeof placeOf>

export function checkTime(meeting: Meeting): void {
  // This check has to come first: a CLOSED meeting isn't joinable either, and would otherwise be
  // reported as not begun yet.
  if (isOver(meeting)) throw new Refusal({ errorCode: -2434, errorMessage: 'This meeting is over' })
  if (!joinable.includes(meeting.status))
    throw new Refusal({ errorCode: -1, errorMessage: 'This meeting has not begun yet' })
}

export const needsCode = ({ party, user }: Place) => party === 'customer' && !!user.joinsWithCode

/** Refuses to let a user into the call before its time, or before the SMS code has been checked. */
export function checkEntry(place: Place): void {
  checkTime(place.meeting)
  // `isCodeChecked` is undefined until a code is sent, and that counts as unchecked.
  if (needsCode(place) && !place.seat.isCodeChecked) throw notAllowed()
}

export function endOverdueSessions(state: State): void {
  for (const meeting of meetingsIn(state)) {
    // The new status set below isn't joinable, so the next tick skips the meeting and `autoEnd` is
    // sent only once.
    if (!joinable.includes(meeting.status) || meeting.sessionTypeCode === 'Offline' || !isOver(meeting))
      continue
    setStatus(state, meeting, 'AUTO CLOSED')
    for (const party of parties) state.env.sockets.send(heartbeatOf(meeting.id, party), { type: 'autoEnd' })
  }
}
