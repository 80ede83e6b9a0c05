export interface SpecialistReview {
  id?: number
  /** The client's name. */
  user: string
  photoPath?: string
  /** From 0 to 5. */
  rating: number
  comment: string
  /** Epoch milliseconds. */
  timestamp?: number
}

/** A review in the specialist's own list. It has an id, because the specialist can reply to it. */
export type ProviderReview = SpecialistReview & Required<Pick<SpecialistReview, 'id' | 'timestamp'>>
