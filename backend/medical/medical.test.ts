// @vitest-environment node
import { beforeEach, expect, it, vi } from 'vitest'
import type { MedicalFileRow, MedicalInfo } from '@/types/medicalRecord'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { makePdf } from '../files/pdf'
import { demoAccount } from '../people/records'

// With `spy`, the real `makePdf` still runs, but its calls are recorded, so a test can read the
// lines that were to be printed.
vi.mock('../files/pdf', { spy: true })

const backend = createBackend()
const send = (who: string, path: string, body?: unknown) =>
  askAs(backend, who)(`/api/medical-service/${path}`, body)
const read = async <Reply>(who: string, path: string): Promise<Reply> => (await send(who, path)).json()

// Tests store notes and even change a specialist's field, so each one has to start from the sample
// data.
beforeEach(() => backend.reset())

// Reading and writing are separate rights. The administrator reads "sleep-review" but can't write
// it, because `canEdit` asks for the appointment's own specialist.
it.each([
  ['specialist', 'sleep-review', { reads: true, writes: true }],
  ['specialist', 'check-up-1', { reads: true, writes: false }],
  ['specialist', 'check-up-3', { reads: false, writes: false }],
  ['specialist', 'private-offer', { reads: false, writes: false }],
  ['client', 'sleep-review', { reads: true, writes: false }],
  ['client', 'with-ilinca', { reads: false, writes: false }],
  ['admin', 'sleep-review', { reads: true, writes: false }],
  ['survey', 'sleep-review', { reads: false, writes: false }],
])('the %s has these rights on the record of "%s": %o', async (who, id, { reads, writes }) => {
  for (const path of [
    'medicalInfo',
    'medicalInfo/cust',
    'prescription',
    'pdf/medicalReport',
    'pdf/prescription',
  ]) {
    expect((await send(who, `${path}/${id}`)).ok).toBe(reads)
  }
  // A refusal carries no `canBeEdited`, so `!!` turns the missing value into false.
  expect(!!(await read<MedicalInfo>(who, `medicalInfo/${id}`)).canBeEdited).toBe(writes)
  for (const path of ['medicalInfo', 'prescription']) {
    // An empty body is enough for a valid save, because the handlers have a default for each field
    // they read.
    expect((await send(who, `${path}/${id}`, {})).ok).toBe(writes)
  }
})

it('lets a client read a medical record even if the doctor now works in another field', async () => {
  // The record stays readable because `isMedical` accepts an appointment that already has notes
  // before it looks at the specialist's field.
  demoAccount(backend, 'specialist').practice!.domain = 'WELLBEING'
  expect((await send('client', 'pdf/medicalReport/sleep-review')).ok).toBe(true)
})

it("keeps the id of an existing diagnosis, and ignores another client's id in the request", async () => {
  // The first diagnosis names a stored id, so it keeps that id and its tick. "Jet lag" has none
  // and gets 1001, the first number after the counter's start at 1000. The handler never reads
  // `customerId`; the reply takes it from the appointment.
  const diagnoses = [{ diagnosisId: 'F51.0', id: 1 }, { diagnosis: 'Jet lag' }]
  await send('specialist', 'medicalInfo/sleep-review', { diagnoses, customerId: 1008 })
  expect(await read('client', 'medicalInfo/cust/sleep-review')).toMatchObject({
    customerId: 1001,
    diagnoses: [
      { id: 1, diagnosisText: 'Nonorganic insomnia', useForPrescription: true },
      { id: 1001, diagnosis: 'Jet lag' },
    ],
  })
})

it('prints all diagnoses on the report, and only the ticked ones on the prescription', async () => {
  const printed = async (sheet: string) => {
    await send('client', `pdf/${sheet}/sleep-review`)
    // The second argument of `makePdf` holds the lines. They are joined by line breaks, which is
    // why the patterns below need the `s` flag to match across them.
    return vi.mocked(makePdf).mock.lastCall?.[1].join('\n')
  }
  // The sheets must be printed one after the other, since `printed` looks at the last call only.
  const [report, prescription] = [await printed('medicalReport'), await printed('prescription')]
  expect(report).toMatch(/Sleep review.*Maya Lindqvist.*since spring.*• Vitamin D: 18.*E55\.9.*shift work/s)
  // A remaining "<" would mean that markup from the notes had reached the paper.
  expect(report).not.toMatch(/hijacked|</)
  expect(prescription).toMatch(/insomnia.*shift work.*Melatonin.*2 mg, Noctavelle.*21 tablets.*Valerian/s)
  // The same code is on the report above, so it's missing here only because that diagnosis isn't
  // ticked.
  expect(prescription).not.toContain('E55.9')
})

// Pages hold 25 rows and count from 0. The client has 30 records: 25 come without a query, and
// page 1 holds the other 5. Empty filters such as `ssn=` exclude nobody.
it.each([
  ['client', 'customer', '', 25],
  ['client', 'customer', 'pageSize=25&pageNumber=1', 5],
  ['client', 'customer', 'specialityId=16&type=offline', 2],
  ['survey', 'customer', '', 0],
  ['specialist', 'specialist', 'clientName=neagu&ssn=', 1],
  ['specialist', 'specialist', 'clientName=&ssn=2900101001001', 21],
  ['client', 'specialist', '', 0],
])(
  "as %s, the %s's list of medical records, filtered by '%s', has %i rows",
  async (who, file, query, count) => {
    expect(await read<MedicalFileRow[]>(who, `${file}/medicalDataGrid/?${query}`)).toHaveLength(count)
  },
)

// "citalopram" is also part of "Escitalopram", but an exact match hides partial ones.
// Concentrations compare as numbers from the start: "5 mg" doesn't find "15 mg", nor "10" "100
// mg", while "50mg" finds "50 mg" despite the space.
it.each([
  ['dci?dciCode=pram', { dciCodes: [{ code: 'Citalopram' }, { code: 'Escitalopram' }] }],
  ['dci?dciCode=citalopram', { dciCodes: [{ code: 'Citalopram' }] }],
  ['pharmaForm?dciCode=Fluoxetine&pharmaForm=tablet', { pharmaForm: [] }],
  [
    'concentration?dciCode=Amitriptyline&pharmaForm=Tablet&concentration=',
    { concentration: [{ id: 1 }, { id: 3 }] },
  ],
  [
    'concentration?dciCode=Mirtazapine&pharmaForm=Film-coated+tablet&concentration=5+mg',
    { concentration: [] },
  ],
  ['concentration?dciCode=Sumatriptan&pharmaForm=Tablet&concentration=10', { concentration: [] }],
  [
    'concentration?dciCode=Sumatriptan&pharmaForm=Tablet&concentration=50mg',
    { concentration: [{ code: '50 mg' }] },
  ],
  ['tradeName?dciCode=Amitriptyline&pharmaForm=Tablet&concentration=25+mg', { tradeName: [{ id: 4 }] }],
])('narrows down drugs by the search %s', async (search, reply) => {
  // `toMatchObject` ignores extra properties but compares the length of arrays, so a surplus
  // suggestion fails the test.
  expect(await read('specialist', `catalog/drug/${search}`)).toMatchObject(reply)
})
