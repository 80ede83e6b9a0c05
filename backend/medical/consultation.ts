import type { MedicalInfo, NoteField } from '@/types/medicalRecord'
import type { PrescriptionDrug, PrescriptionPayload } from '@/types/prescription'
import { diagnosisNames } from './diagnoses'
import { drugById } from './drugs'

/** The notes and the prescription of one appointment. Its markup is kept as it came. */
export interface Consultation extends Pick<MedicalInfo, NoteField | 'prescription'> {
  diagnoses: Diagnosis[]
  lines: Line[]
  /** Its prescription's next save is answered with an error. */
  failsOnce?: boolean
}

export interface Diagnosis {
  id: number
  /** A code of the catalogue, or else the doctor's own words. */
  diagnosisId?: string
  diagnosis?: string
  useForPrescription: boolean
}

export type Line = PrescriptionPayload['drugs'][number]

export const emptyConsultation = (): Consultation => ({
  medicalHistory: '',
  investigations: '',
  clinic: '',
  recommendation: '',
  prescription: '',
  diagnoses: [],
  lines: [],
})

export const catalogueNameOf = ({ diagnosisId = '' }: Diagnosis) => diagnosisNames.get(diagnosisId)

/** With the names that the catalogue has for its id. */
export function describeLine(line: Line): PrescriptionDrug {
  const { dciCode, pharmaForm, concentration, tradeName } = drugById(line.drugId) ?? {}
  return { ...line, dciCode, pharmaForm, concentration, tradeName }
}
