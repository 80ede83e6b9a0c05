/** What a client wrote about a specialist. */
export interface SpecialistReview {
  id?: number
  /** The client's name. */
  user: string
  photoPath?: string
  /** 0 to 5. */
  rating: number
  comment: string
  /** Epoch milliseconds. */
  timestamp?: number
}

/** As the specialist's own list has it, where it can be answered. */
export type ProviderReview = SpecialistReview & Required<Pick<SpecialistReview, 'id' | 'timestamp'>>
