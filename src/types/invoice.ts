import type { BillingRecords } from './billing'

/** An invoice that a specialist wrote for a session at the office. */
export interface ManualInvoice {
  id: number
  /** Epoch milliseconds. */
  startDate: number
  endDate: number
  clientID: number
  /** A person or a company. */
  billingType: 'PRSN' | 'LGL'
  title: string
  description?: string
  currency: string
  price: number
  paymentTypeCode: 'Cash' | 'Card'
}

/** What saves one; without an `id` it is a new one. */
export interface InstantOfflineInvoice extends Omit<ManualInvoice, 'id' | 'clientID' | 'price'> {
  id?: number
  clientID: number | null
  /** The client is an instant client. */
  instant: boolean
  /** As entered. */
  price: number | string
}

/** A client without an account, whom a specialist has entered for such invoices. */
export interface InstantClient extends BillingRecords {
  id?: number | null
  email: string
}

/** A client's two sets of billing details as lines, the name first. A set that the client lacks has none. */
export interface ClientBillingSummary {
  personDetails: string[]
  companyDetails: string[]
}
