/** A file that one of the two has added to an appointment. */
export interface AppointmentDocument {
  id: number
  /** The stored file, by which it is downloaded. */
  docID: number
  name?: string
  fileName?: string
  /** Epoch milliseconds. */
  uploadDate: number
  comments?: string
  /** Who sent it, by name. */
  owner: string
}

export interface AppointmentNote {
  /** Absent until it is saved. */
  id?: number
  /** Markup. */
  comments?: string
}

export interface TeamNotes {
  /** The user's own. */
  personalTasks?: AppointmentNote
  /** The other party's. */
  teamTasks?: AppointmentNote
}
