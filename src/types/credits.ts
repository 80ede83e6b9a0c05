/** What a user may pay with on the platform, and what still waits for its release. */
export interface UserCredits {
  credit: number
  creditCount: number
  creditPending: number
  creditPendingCount: number
  credits: CreditEntry[]
}

export interface CreditEntry {
  credit: number
  description?: string
}
