/** A document that the client or the specialist added to an appointment. */
export interface AppointmentDocument {
  id: number
  /** Id of the stored file, used to download it. */
  docID: number
  name?: string
  fileName?: string
  /** Epoch milliseconds. */
  uploadDate: number
  comments?: string
  /** Name of the person who added the document. */
  owner: string
}

export interface AppointmentNote {
  /** Missing until the note is saved. */
  id?: number
  /** HTML. */
  comments?: string
}

export interface TeamNotes {
  /** What the user writes for the other participant. */
  personalTasks?: AppointmentNote
  /** What the other participant writes for the user. */
  teamTasks?: AppointmentNote
}
