/** A specialist's leave for the platform to send invoices to the national e-invoicing service. */
export interface EInvoiceAuthStatus {
  /** "AUTHORIZED", or else there is none. */
  status?: string
  expirationDate?: number | string
}

/** How far an invoice has come at that service. The back end decides what may be done with it. */
export interface EInvoiceStatus {
  /** "NOT_SENT", which a missing one means too, "WORK_IN_PROGRESS", "SUCCESS", "FAILED", "UNKNOWN" or another. */
  type?: string
  canSend?: boolean
  canDownload?: boolean
  canRefresh?: boolean
  /** Names its copy, its audit and its refresh. */
  eFacturaId?: number | string
}

export interface EInvoiceAuditEntry {
  revision: number
  modifyDate: number | string
  /** Both in the service's own words. */
  status: string
  error?: string
}

/** The company for which an accountant is asked to authorise. */
export interface AccountantBillingInfo {
  name?: string
  vatNumber?: string
}
