/** The sections of a doctor's notes. Each of them holds HTML. */
export type NoteField = 'medicalHistory' | 'investigations' | 'clinic' | 'recommendation'

/** A doctor's notes on one appointment. They are always loaded and saved as a whole. */
export interface MedicalInfo extends Record<NoteField, string> {
  /** The doctor can edit the notes until 96 hours after the end of the appointment. */
  canBeEdited?: boolean
  diagnoses: MedicalDiagnosis[]
  /** An older prescription, as HTML. Newer ones are stored line by line in a `Prescription`. */
  prescription: string
  customerId?: number
}

/** A diagnosis from the catalogue (`diagnosisId`), or in the doctor's own words (`diagnosis`). */
export interface MedicalDiagnosis {
  /** Missing until the diagnosis is saved. */
  id?: number | string
  diagnosisId?: number | string
  diagnosis?: string
  /**
   * The back end adds these two fields: the diagnosis's name in the catalogue, and whether the diagnosis is printed on
   * the prescription.
   */
  diagnosisText?: string
  useForPrescription?: boolean
}

/** An appointment in the medical file, which lists all appointments with medical notes. */
export interface MedicalFileRow {
  id: number | string
  appUUID: string
  date: number
  /** Only clients get these two fields. */
  specialityId?: number
  type?: string
  /** Only doctors get these two fields. */
  clientName?: string
  ssn?: string
}
