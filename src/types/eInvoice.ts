/** Whether a specialist allows the platform to send invoices to the national e-invoicing service. */
export interface EInvoiceAuthStatus {
  /** "AUTHORIZED" if the platform may send e-invoices for the specialist. Any other value means no. */
  status?: string
  expirationDate?: number | string
}

/** Status of an invoice at the national e-invoicing service. The flags say which actions the back end allows. */
export interface EInvoiceStatus {
  /** For example "WORK_IN_PROGRESS", "SUCCESS" or "FAILED". A missing type means "NOT_SENT". */
  type?: string
  canSend?: boolean
  canDownload?: boolean
  canRefresh?: boolean
  /** Id of the e-invoice, needed to download it, refresh its status and read its history. */
  eFacturaId?: number | string
}

export interface EInvoiceAuditEntry {
  revision: number
  modifyDate: number | string
  /** `status` and `error` are texts that come from the e-invoicing service. */
  status: string
  error?: string
}

/** Name and VAT number of a specialist's company, shown to the company's accountant. */
export interface AccountantBillingInfo {
  name?: string
  vatNumber?: string
}
