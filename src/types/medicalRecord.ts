/** The parts of a doctor's notes that are markup. */
export type NoteField = 'medicalHistory' | 'investigations' | 'clinic' | 'recommendation'

/** A doctor's notes of one appointment. They are read and written whole. */
export interface MedicalInfo extends Record<NoteField, string> {
  /** The back end allows it until 96 hours after the appointment's end. */
  canBeEdited?: boolean
  diagnoses: MedicalDiagnosis[]
  /** Markup: how prescriptions were written before they had lines. */
  prescription: string
  customerId?: number
}

/** It has either a code of the catalogue or the doctor's own words. */
export interface MedicalDiagnosis {
  /** Absent until it is stored. */
  id?: number | string
  diagnosisId?: number | string
  diagnosis?: string
  /** Only replies have these two: the code's name, and whether the prescription names it. */
  diagnosisText?: string
  useForPrescription?: boolean
}

/** An appointment in a medical file. */
export interface MedicalFileRow {
  id: number | string
  appUUID: string
  date: number
  /** For the client. */
  specialityId?: number
  type?: string
  /** For the doctor. */
  clientName?: string
  ssn?: string
}
