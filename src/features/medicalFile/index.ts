/** The appointments for which a doctor has written notes, as the client and the doctor find them. */
export * from './lazy'
