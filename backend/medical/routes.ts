/*
 * Reads and saves the notes, diagnoses and prescription of an appointment. Reads go through
 * `consultationFor` and saves through `consultationToEdit`, which throw a refusal if the user
 * lacks the right. Both saves replace the same stored consultation and copy over what they don't
 * change. Diagnoses have to be saved with the notes first, because a prescription only ticks those
 * already stored, by their ids.
 */
import type { MedicalDiagnosis, MedicalInfo } from '@/types/medicalRecord'
import type { Prescription, PrescriptionPayload } from '@/types/prescription'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { remember, type State } from '../server/state'
import { catalogueNameOf, describeLine, type Diagnosis } from './consultation'
import { diagnosisNames } from './diagnoses'
import { drugById } from './drugs'
import { canEdit, consultationFor, consultationsIn, consultationToEdit } from './records'

export const consultationRoutes = routes()

// Both paths give the same reply. What a user may see depends on the account, not on the path.
for (const reader of ['', '/cust']) {
  consultationRoutes.get(`/api/medical-service/medicalInfo${reader}/:id`, signedIn, (c) => {
    const { meeting, consultation } = consultationFor(c, c.req.param('id'), c.var.user)
    const { medicalHistory, investigations, clinic, recommendation, prescription, diagnoses } = consultation
    return c.json<MedicalInfo>({
      medicalHistory,
      investigations,
      clinic,
      recommendation,
      prescription,
      diagnoses: diagnoses.map((diagnosis) => ({ ...diagnosis, diagnosisText: catalogueNameOf(diagnosis) })),
      customerId: meeting.clientId,
      canBeEdited: canEdit(c.var.user, meeting),
    })
  })

  consultationRoutes.get(`/api/medical-service/prescription${reader}/:id`, signedIn, (c) => {
    const { consultation } = consultationFor(c, c.req.param('id'), c.var.user)
    return c.json<Prescription>({ drugs: consultation.lines.map(describeLine) })
  })
}

/** The last id of a diagnosis. It starts above the ids in the sample data. */
const diagnosisIdsIn = remember(() => ({ last: 1000 }))

/** Prepares a diagnosis for storage. An existing diagnosis keeps its id and its `useForPrescription`. */
function toStore(
  state: State,
  { id, diagnosisId, diagnosis }: MedicalDiagnosis,
  held: Diagnosis[],
): Diagnosis {
  const code = diagnosisId ? String(diagnosisId) : undefined
  // A code must be in the catalogue, and without a code there must be a text. If both are sent,
  // the code wins and the text is dropped.
  if (code ? !diagnosisNames.has(code) : !diagnosis) {
    throw new Refusal({ errorMessage: 'There is no such diagnosis' })
  }
  // Searches only this appointment's diagnoses, so an unknown id is replaced by a new one. A
  // missing id becomes NaN, which equals nothing.
  const known = held.find((candidate) => candidate.id === Number(id))
  return {
    ...(known ?? { id: ++diagnosisIdsIn(state).last, useForPrescription: false }),
    diagnosisId: code,
    diagnosis: code ? undefined : diagnosis,
  }
}

consultationRoutes.post('/api/medical-service/medicalInfo/:id', signedIn, async (c) => {
  const sent = await c.req.json<MedicalInfo>()
  const { meeting, consultation } = consultationToEdit(c, c.req.param('id'), c.var.user)
  const {
    medicalHistory = '',
    investigations = '',
    clinic = '',
    recommendation = '',
    prescription = '',
  } = sent
  // Notes missing from the request are stored as empty, and diagnoses missing from it are removed.
  // The prescription's lines survive through the spread. If `toStore` refuses a diagnosis, it
  // throws before `set`, and the old notes remain.
  consultationsIn(c).set(meeting.id, {
    ...consultation,
    medicalHistory,
    investigations,
    clinic,
    recommendation,
    prescription,
    diagnoses: (sent.diagnoses ?? []).map((diagnosis) => toStore(c, diagnosis, consultation.diagnoses)),
  })
  return c.json(true)
})

consultationRoutes.post('/api/medical-service/prescription/:id', signedIn, async (c) => {
  const { diagnosisIds = [], drugs = [] } = await c.req.json<PrescriptionPayload>()
  const { meeting, consultation } = consultationToEdit(c, c.req.param('id'), c.var.user)
  // Checked after the right to edit, so a refused user doesn't use up the failure. The flag is
  // cleared on the stored object itself, and the next try succeeds.
  if (consultation.failsOnce) {
    consultation.failsOnce = false
    return c.json({ errorMessage: 'This prescription fails once' }, 500)
  }
  // A drug in the doctor's own words needs no catalogue entry. One unknown id refuses the whole
  // prescription before anything is stored.
  if (drugs.some(({ drug, drugId }) => !drug && !drugById(drugId))) {
    throw new Refusal({ errorMessage: 'There is no such drug' })
  }
  // `includes` compares strictly, so ids sent as text have to become numbers.
  const ticked = diagnosisIds.map(Number)
  // Sets each tick anew: with stored ids 1 and 2 and `diagnosisIds` of ["2"], 1 loses its tick and
  // 2 gets one. Earlier lines are replaced, not extended, and a line with its own text drops its
  // catalogue id.
  consultationsIn(c).set(meeting.id, {
    ...consultation,
    diagnoses: consultation.diagnoses.map((one) => ({ ...one, useForPrescription: ticked.includes(one.id) })),
    lines: drugs.map(({ drug, drugId, tradeNameSelected, treatmentScheme, quantity }) => ({
      drug,
      tradeNameSelected,
      treatmentScheme,
      quantity,
      drugId: drug ? '' : drugId,
    })),
  })
  return c.json(true)
})
