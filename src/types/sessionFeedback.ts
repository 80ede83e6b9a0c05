/** What a client is asked after a session. */
export interface RatingQuestion {
  id: number
  text: string
  /** Stars, 1 to 5; absent until the client chooses. */
  score?: number
}

/** One page of a rating: a question's stars, or null when there is only the review. */
export interface Rating {
  appUuid: string
  score: [{ id: number; data?: number } | null]
  observations: string | null
}

/** A speciality, and how intensely a session has used it: 0 to 10. */
export interface AppointmentTag {
  id: number
  tag: string
  value?: number | null
}
