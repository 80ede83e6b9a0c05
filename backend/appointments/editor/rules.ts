import { messagesOf } from '../../messages/records'
import type { Person, Specialist } from '../../people/person'
import { peopleIn } from '../../people/records'
import { Refusal } from '../../server/routes'
import type { State } from '../../server/state'
import { overlaps, blocksTime, type Meeting, type Period } from '../meeting'
import { meetingsOf } from '../records'

/** The people with whom a specialist has had appointments or messages, and those whom the specialist added by hand. */
export function clientsOf(state: State, { id, practice }: Specialist): Person[] {
  const known = new Set([
    ...meetingsOf(state, id).map(({ clientId }) => clientId),
    ...messagesOf(state, id, false).flatMap(({ from, to }) => [from, to]),
    ...(practice.addedClients ?? []),
  ])
  return peopleIn(state).filter(
    (person) => known.has(person.id) && person.id !== id && person.status !== 'deleted',
  )
}

export function findClient(state: State, specialist: Specialist, key: 'id' | 'uuid', value: unknown): Person {
  const client = clientsOf(state, specialist).find((person) => String(person[key]) === String(value))
  if (!client) throw new Refusal({ errorMessage: 'This is none of your clients' })
  return client
}

/**
 * Finds the specialist's appointments in that period, except `edited`, the appointment that is being changed. If
 * `edited` is a group meeting, its participants' appointments are left out, too.
 */
export function meetingsAt(state: State, specialistId: number, period: Period, edited?: Meeting): Meeting[] {
  const groupOf = ({ id, parentId }: Meeting) => parentId ?? id
  return meetingsOf(state, specialistId).filter(
    (other) =>
      blocksTime(other) && overlaps(other, period) && !(edited && groupOf(edited) === groupOf(other)),
  )
}

export function refuseThePast({ startDate }: Period): void {
  if (startDate > Date.now()) return
  throw new Refusal({
    errorMessage: 'This time has passed',
    translationKey: 'appointments.noMeetingsInThePast',
  })
}

export function refuseOverlap(others: Meeting[]): void {
  if (!others.length) return
  throw new Refusal({
    errorMessage: 'The specialist has another appointment at that time',
    translationKey: 'appointments.specialistAppsOverlapping',
  })
}
