/** A doctor's notes and prescription of one appointment. */
export * from './lazy'
export { downloadMedicalDocument } from './medicalDocuments'
