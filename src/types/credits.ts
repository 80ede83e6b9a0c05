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
  /** How much of this credit can be used for one purchase. Without a value, or with 0, there is no limit. */
  buyLimit?: number
  currencyCode?: string
}

/** Tells whether a specialist has saved a payment card for purchases in the platform's store. */
export interface StoreInfo {
  payFaster: boolean
  panMasked?: string
}
