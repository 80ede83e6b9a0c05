/** What a user may pay with on the platform, and what still waits for its release. */
export interface UserCredits {
  credit: number
  creditCount: number
  creditPending: number
  creditPendingCount: number
  credits: CreditEntry[]
}

/** One kind of credit, such as the company's. */
export interface CreditEntry {
  /** "Pemix" for the platform's own. */
  name: string
  value: number
  /** The most that one purchase may use; 0 or nothing for no limit. */
  buyLimit?: number
  currencyCode?: string
}

/** The card that a specialist has asked to keep. */
export interface StoreInfo {
  payFaster: boolean
  panMasked?: string
}
