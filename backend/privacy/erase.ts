import { blocksTime, type Meeting } from '../appointments/meeting'
import { notesIn } from '../appointments/papers/records'
import { meetingsOf, setStatus } from '../appointments/records'
import { beneficiariesIn, billingIn } from '../billing/records'
import { devicesIn } from '../device/seed'
import { documentsOwnedBy, removeDocument } from '../health/documents'
import { healthRecordsIn } from '../health/records'
import { progressIn } from '../helpRequests/progress'
import { finish, requestsIn } from '../helpRequests/rules'
import { matchingsIn } from '../matching/seed'
import type { Person } from '../people/person'
import { personById } from '../people/records'
import { validatedIn } from '../people/routes/phone'
import { runsIn } from '../scales/runs'
import type { State } from '../server/state'
import { savedCardsIn } from '../wallet/records'

const isToCome = (meeting: Meeting) => blocksTime(meeting) && meeting.startDate > Date.now()

/**
 * The fields that a deleted account keeps. All others are erased. A specialist's practice stays, because past
 * appointments and invoices refer to it.
 */
const keptFields = ['id', 'uuid', 'case', 'roles', 'terms', 'details', 'practice']

/** These maps have the person's id as their key. */
const personalRecords = [healthRecordsIn, savedCardsIn, billingIn, beneficiariesIn, matchingsIn, progressIn]

/**
 * Deletes a person's own data. Appointments, consultations, messages and reviews also belong to others, so they stay,
 * but without the person's name. Orders and invoices stay unchanged. Future appointments are cancelled and refunded.
 */
export function erase(state: State, person: Person): void {
  const { id } = person
  anonymise(person)

  for (const recordsIn of personalRecords) recordsIn(state).delete(id)
  for (const document of documentsOwnedBy(state, id)) removeDocument(state, document)
  for (const meeting of meetingsOf(state, id).filter(isToCome))
    setStatus(state, meeting, 'CANCELED', { by: id })
  for (const meeting of meetingsOf(state, id)) {
    const review = personById(state, meeting.specialistId).practice?.newReviews?.[meeting.id]
    if (review && meeting.clientId === id) review.user = 'Anonymous'
  }
  for (const note of notesIn(state)) if (note.authorId === id && note.kind === 'private') note.comments = ''
  for (const request of requestsIn(state)) if (request.clientId === id) finish(state, request)
  for (const records of [devicesIn(state), runsIn(state)]) {
    for (const [key, { personId }] of records) if (personId === id) records.delete(key)
  }
  for (const phone of validatedIn(state)) if (phone.startsWith(`${id} `)) validatedIn(state).delete(phone)
}

function anonymise(person: Person): void {
  for (const field of Object.keys(person)) {
    if (!keptFields.includes(field)) Reflect.deleteProperty(person, field)
  }
  const nobody = { firstName: 'Deleted', lastName: 'account', email: '', notificationEmail: '' }
  Object.assign(person, nobody, { status: 'deleted' })

  if (!person.practice) return
  Object.assign(person.practice, { about: '', pemixUrl: '' })
  for (const field of ['description', 'videos', 'links', 'qualifications', 'greeting'] as const) {
    delete person.practice[field]
  }
}
