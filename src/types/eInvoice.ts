/** A specialist's leave for the platform to send invoices to the national e-invoicing service. */
export interface EInvoiceAuthStatus {
  /** "AUTHORIZED", or else there is none. */
  status?: string
  expirationDate?: number | string
}

/** How far an invoice has come with that service. */
export interface EInvoiceStatus {
  /** "NOT_SENT" (also when missing), "UNKNOWN", "WORK_IN_PROGRESS", "SUCCESS" or "FAILED". */
  type?: string
  canSend?: boolean
  canDownload?: boolean
  canRefresh?: boolean
  /** Names its copy, its audit and its refresh. */
  eFacturaId?: number | string
}

export interface EInvoiceAuditEntry {
  revision: number
  /** Epoch milliseconds, or a date as text. */
  modifyDate: number | string
  status: string
  error?: string
}
