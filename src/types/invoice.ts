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
