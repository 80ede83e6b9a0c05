import type { AppointmentStatus } from './appointmentStatus'
import type { EInvoiceStatus } from './eInvoice'

// In the names of invoice numbers "q" is the platform, "p" and "s" the specialist, "c" the client.
// A number is there once that invoice has been issued. Times are epoch milliseconds.

/** A specialist's list has an invoice and its reverse invoice as two rows with one `id`. */
export interface AppointmentInvoiceRow {
  /** The appointment's; it names every document of the row. */
  id: string
  date: number
  status: AppointmentStatus
  /** "Instant_Offline" for a session that the specialist has invoiced by hand. */
  sessionTypeCode?: string
  /** The other one's name and photo. */
  partner: string
  photoPath?: string
  isFree?: boolean
  /** For a specialist: "invoice" or "reverse". */
  invoiceType?: string
  /** The number that the list shows. */
  invoiceID?: string
  q2CInvoiceID?: string
  p2CInvoiceID?: string
  p2CRefundInvoiceID?: string
  s2qInvoiceId?: string
  eFacturaStatus?: EInvoiceStatus
  canGetMoneyBack?: boolean
  /** The appointment has a validation code. */
  offlineAppID?: string
  /** A client sees only these rows. */
  showInvoices?: boolean
}

/** Something other than a meeting that a client has bought. */
export interface StoreSaleRow {
  id: string
  product: string
  /** "VOUCHER" for a voucher. */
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

/** What the platform has invoiced, or paid out, to a specialist. */
export interface PlatformInvoiceRow {
  id: string
  invoiceID?: string
  date: number
  totalAmount: number | string
  details: string
  status: string
  /** "CashOut" for a cash-out. */
  type?: string
  eFacturaStatus?: EInvoiceStatus
}

/** One of the sales behind such an invoice. */
export interface InvoicedProductRow {
  /** The client's name. */
  partner: string
  date: number
  status: string
  price: number | string
  description: string
}

/** What a specialist has ordered in the platform's own store. */
export interface PlatformStorePurchaseRow {
  id: string
  product: string
  description?: string
  date: number
  /** "PAID" once it has an invoice. */
  status: string
  price: number | string
  eFacturaStatus?: EInvoiceStatus
}
