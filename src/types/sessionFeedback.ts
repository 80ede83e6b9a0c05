/** A question that the client answers with stars after a session. */
export interface RatingQuestion {
  id: number
  text: string
  /** 1 to 5 stars. Missing until the client chooses. */
  score?: number
}

/**
 * Request to save one page of the client's feedback. `score` contains the stars for one question. On the page with the
 * written review (`observations`), it contains null.
 */
export interface Rating {
  appUuid: string
  score: [{ id: number; data?: number } | null]
  observations: string | null
}

/** A speciality, and how much the session dealt with it, from 0 to 10. */
export interface AppointmentTag {
  id: number
  tag: string
  value?: number | null
}
