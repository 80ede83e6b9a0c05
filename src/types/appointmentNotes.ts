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
  /** The note that the signed-in user has written. */
  personalTasks?: AppointmentNote
  /** The specialist's note if the signed-in user is a client, or else the client's note. */
  teamTasks?: AppointmentNote
}
