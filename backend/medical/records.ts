import { isUnbooked, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import type { Person } from '../people/person'
import { personById } from '../people/records'
import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'
import { hour } from '../server/time'
import { emptyConsultation } from './consultation'
import { seededConsultations } from './seed'

/** Doctors' notes and prescriptions, by the appointment's id. */
export const consultationsIn = remember(seededConsultations)

export type MedicalMeeting = Meeting & { clientId: number }

const editableFor = 96 * hour

export const canEdit = (user: Person, { specialistId, endDate }: Meeting) =>
  user.id === specialistId && Date.now() <= endDate + editableFor

function isMedical(state: State, meeting: Meeting): meeting is MedicalMeeting {
  // Another client may still book this appointment, and must not find notes about somebody else.
  if (!meeting.clientId || isUnbooked(meeting)) return false
  const { practice } = personById(state, meeting.specialistId)
  // Existing notes can still be read after the specialist has stopped working in medicine.
  return consultationsIn(state).has(meeting.id) || practice?.domain === 'MEDICAL'
}

/** Only the client, the specialist and administrators may read a record. Others can't even tell whether it exists. */
export function consultationFor(state: State, id: string | undefined, user: Person) {
  const meeting = meetingsIn(state).find((candidate) => candidate.id === id)
  const mayRead = user.roles.isAdmin || user.id === meeting?.specialistId || user.id === meeting?.clientId
  if (!meeting || !mayRead || !isMedical(state, meeting)) {
    throw new Refusal({ translationKey: 'videoConf.medicalInfo.notAllowed' })
  }
  return { meeting, consultation: consultationsIn(state).get(meeting.id) ?? emptyConsultation() }
}

export function consultationToEdit(state: State, id: string | undefined, user: Person) {
  const found = consultationFor(state, id, user)
  if (!canEdit(user, found.meeting)) {
    throw new Refusal({ translationKey: 'videoConf.medicalInfo.editableRestrictions' })
  }
  return found
}
