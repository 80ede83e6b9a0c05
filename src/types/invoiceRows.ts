import type { AppointmentStatus } from './appointmentStatus'
import type { EInvoiceStatus } from './eInvoice'

// Fields such as `q2CInvoiceID` hold the numbers of invoices. Their names tell who invoices whom: "q" is the platform,
// "p" and "s" are the specialist, and "c" is the client. A field is missing until its invoice has been issued.
// Times are epoch milliseconds.

/**
 * An appointment in the list of invoices. After a refund, the specialist's list has a second row with the same `id`,
 * for the reverse invoice.
 */
export interface AppointmentInvoiceRow {
  /** Id of the appointment, not of an invoice. */
  id: string
  date: number
  status: AppointmentStatus
  /** "Instant_Offline" for a session that the specialist invoiced by hand. */
  sessionTypeCode?: string
  /** Clients see the specialist's name and photo, and specialists see the client's. */
  partner: string
  photoPath?: string
  isFree?: boolean
  /** "invoice", or "reverse" for the invoice of a refund. Only set in the specialist's list. */
  invoiceType?: string
  /** The invoice number that the list shows. */
  invoiceID?: string
  q2CInvoiceID?: string
  p2CInvoiceID?: string
  p2CRefundInvoiceID?: string
  s2qInvoiceId?: string
  eFacturaStatus?: EInvoiceStatus
  canGetMoneyBack?: boolean
  /** Same as `id`, but only set if the client was sent a code to give to the specialist at the office. */
  offlineAppID?: string
  /** The client's list only shows rows with this flag. */
  showInvoices?: boolean
}

/** A client's purchase other than an appointment, such as a paid chat. */
export interface StoreSaleRow {
  id: string
  product: string
  /** "VOUCHER" if the client bought a voucher. */
  productType?: string
  partner: string
  photoPath?: string
  purchaseDate: number
  status: string
  s2cInvoiceId?: string
  q2cInvoiceId?: string
  s2qInvoiceId?: string
  eFacturaStatus?: EInvoiceStatus
}

/** An invoice from the platform to a specialist, or a payout. */
export interface PlatformInvoiceRow {
  id: string
  invoiceID?: string
  date: number
  totalAmount: number | string
  details: string
  status: string
  /** "CashOut" if the platform paid out the specialist's credit. */
  type?: string
  eFacturaStatus?: EInvoiceStatus
}

/** One of the sales that a `PlatformInvoiceRow` covers. */
export interface InvoicedProductRow {
  /** The client's name. */
  partner: string
  date: number
  status: string
  price: number | string
  description: string
}

/** An order of a specialist in the platform's own store. */
export interface PlatformStorePurchaseRow {
  id: string
  product: string
  description?: string
  date: number
  /** "PAID" means that the invoice can be downloaded. */
  status: string
  price: number | string
  eFacturaStatus?: EInvoiceStatus
}
