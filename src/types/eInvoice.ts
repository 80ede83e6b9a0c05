/** A specialist's leave for the platform to send invoices to the national e-invoicing service. */
export interface EInvoiceAuthStatus {
  /** "AUTHORIZED", or else there is none. */
  status?: string
  expirationDate?: number | string
}
