/** The credit that a user can pay with on the platform, and credit that is still pending. */
export interface UserCredits {
  credit: number
  creditCount: number
  creditPending: number
  creditPendingCount: number
  credits: CreditEntry[]
}

/** Credit from one source, such as the client's company. */
export interface CreditEntry {
  /** "Pemix" for the platform's own credit, otherwise the name of the company that gives the credit. */
  name: string
  value: number
  /** The most that one purchase may use. There is no limit if it is 0 or missing. */
  buyLimit?: number
  currencyCode?: string
}

/** The payment card that a specialist has saved for purchases in the platform's store. */
export interface StoreInfo {
  payFaster: boolean
  panMasked?: string
}
