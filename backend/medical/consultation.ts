import type { MedicalInfo, NoteField } from '@/types/medicalRecord'
import type { PrescriptionDrug, PrescriptionPayload } from '@/types/prescription'
import { diagnosisNames } from './diagnoses'
import { drugById } from './drugs'

/** The notes and the prescription of one appointment. Their HTML is stored exactly as it was sent. */
export interface Consultation extends Pick<MedicalInfo, NoteField | 'prescription'> {
  diagnoses: Diagnosis[]
  lines: Line[]
  /** The next save of this prescription fails, so that the app's error can be tried out. */
  failsOnce?: boolean
}

export interface Diagnosis {
  id: number
  /** A diagnosis has either a code of the catalogue, or the doctor's own text. */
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

/** Adds the names that the catalogue has for the drug's id. */
export function describeLine(line: Line): PrescriptionDrug {
  const { dciCode, pharmaForm, concentration, tradeName } = drugById(line.drugId) ?? {}
  return { ...line, dciCode, pharmaForm, concentration, tradeName }
}
