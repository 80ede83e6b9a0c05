import type { BillingRecords } from './billing'

/** An invoice that a specialist wrote by hand for a session at the office. */
export interface ManualInvoice {
  id: number
  /** Epoch milliseconds. */
  startDate: number
  endDate: number
  clientID: number
  /** Billed to a person ("PRSN") or a company ("LGL"). */
  billingType: 'PRSN' | 'LGL'
  title: string
  description?: string
  currency: string
  price: number
  paymentTypeCode: 'Cash' | 'Card'
}

/** Request to save a manual invoice. Without an `id`, a new invoice is created. */
export interface InstantOfflineInvoice extends Omit<ManualInvoice, 'id' | 'clientID' | 'price'> {
  id?: number
  clientID: number | null
  /** True if the client has no account. `clientID` is then the id of an `InstantClient`. */
  instant: boolean
  /** The price as the user typed it. */
  price: number | string
}

/** A client without an account, whom a specialist added for manual invoices. */
export interface InstantClient extends BillingRecords {
  id?: number | null
  email: string
}

/** A client's billing details as lines of text, with the name first. A list is empty if there are no such details. */
export interface ClientBillingSummary {
  personDetails: string[]
  companyDetails: string[]
}
