/** The dialog with a doctor's notes and prescription for an appointment. */
export * from './lazy'
export { downloadMedicalDocument } from './medicalDocuments'
