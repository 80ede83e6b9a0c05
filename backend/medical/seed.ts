/*
 * Builds the sample consultations and hands them out as a map keyed by appointment id. A seed
 * names just the fields it fills, and `seededConsultations` lays it over the result of
 * `emptyConsultation`, so the other fields keep their empty values. The ids must be those of
 * seeded appointments, which is why some come from the appointments' own seed.
 */
import { andrei, checkUps, withPapers } from '../appointments/seed'
import { emptyConsultation, type Consultation, type Line } from './consultation'
import { drugs } from './drugs'

type Seed = Partial<Consultation>

/** Creates a line of a sample prescription. `name` is the drug's trade name or its substance. */
function line(name: string, treatmentScheme: string, quantity: string): Line {
  // Compares with the trade name if the drug has one, and with `dciCode` otherwise, so a branded
  // drug isn't found by its substance. A name without a match raises no error: the line then has
  // neither a text nor an id.
  const drug = drugs.find(({ dciCode, tradeName }) => (tradeName ?? dciCode) === name)
  return { drug: '', drugId: drug?.id, tradeNameSelected: !!drug?.tradeName, treatmentScheme, quantity }
}

/**
 * Two seeds hold this same object, and `seededConsultations` copies only the top level, so a
 * change made in place would show in both notes.
 */
const insomnia = { id: 1, diagnosisId: 'F51.0', useForPrescription: true }

/**
 * Mixes the cases that the sheets must tell apart: diagnoses with a code and in free words, one
 * kept off the prescription, and a drug from the catalogue next to a typed one without a quantity.
 */
const sleepReview: Seed = {
  // The script and the `onerror` handler are there to test that the app never runs them.
  medicalHistory: `<p>Has slept badly since <b>spring</b>: lies awake for an hour, and wakes at four.</p>
    <script>document.title = 'hijacked'</script><img src="data:," alt="" onerror="document.title = 'hijacked'">`,
  investigations: '<ul><li>Blood count and thyroid: normal</li><li>Vitamin D: 18 ng/ml</li></ul>',
  clinic: '<p>Tired, but alert and hopeful. Blood pressure 118/76.</p>',
  recommendation: '<ol><li>Get up at the same hour every day</li><li>No coffee after noon</li></ol>',
  diagnoses: [
    insomnia,
    { id: 2, diagnosisId: 'E55.9', useForPrescription: false },
    { id: 3, diagnosis: 'Strain from shift work', useForPrescription: true },
  ],
  lines: [
    line('Noctavelle', 'One tablet an hour before bed, for three weeks', '21 tablets'),
    { drug: 'Valerian tea', drugId: '', treatmentScheme: 'A cup in the evening' },
  ],
}

const withOldPrescription: Seed = {
  medicalHistory: '<p>First visit. Comes because of poor sleep.</p>',
  diagnoses: [insomnia],
  prescription: '<p><b>Melatonin 2 mg</b>: one tablet in the evening, for a week.</p>',
}

const withPsychiatrist: Seed = {
  medicalHistory: '<p>Worries less than at the last visit, and has no side effects.</p>',
  clinic: '<p>Calm, and thinks clearly.</p>',
  recommendation: '<p>Go on as before, and walk every day.</p>',
  diagnoses: [{ id: 1, diagnosisId: 'F41.1', useForPrescription: true }],
  lines: [line('Sertraline', 'One tablet in the morning', '30 tablets')],
}

const withNeurologist: Seed = {
  medicalHistory: '<p>Two headaches this month, both after short nights.</p>',
  clinic: '<p>The neurological examination is normal.</p>',
  recommendation: '<p>Keep the headache diary.</p>',
  diagnoses: [{ id: 1, diagnosisId: 'G43.0', useForPrescription: true }],
  lines: [line('Sumatriptan', 'One tablet when an attack begins', '6 tablets')],
}

/** Sample medical notes, each with the id of its appointment. Only the first three are recent enough to be edited. */
const seeds = (): [meetingId: string, seed: Seed][] => [
  [withPapers, sleepReview],
  ['first-consultation', withOldPrescription],
  ['refunded', { ...withPsychiatrist, failsOnce: true }],
  ...checkUps().map(({ id, specialistId = andrei }): [string, Seed] => [
    id,
    specialistId === andrei ? withPsychiatrist : withNeurologist,
  ]),
]

/**
 * A later pair replaces an earlier one with the same id, so a check-up would win over the first
 * three seeds.
 */
export const seededConsultations = () =>
  new Map(seeds().map(([meetingId, seed]) => [meetingId, { ...emptyConsultation(), ...seed }]))
