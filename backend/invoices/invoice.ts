import type { EInvoiceAuditEntry } from '@/types/eInvoice'

/** The issuer or recipient of an invoice, with the details that were valid on the day of issue. */
export interface Party {
  /** The id of the client or specialist. Missing if the party is Orvia itself. */
  id?: number
  name: string
  /** The address and the registration numbers, as lines. */
  details: string[]
  taxID?: string
  /** An invoice shows times in the recipient's time zone. */
  timezone?: string
}

/**
 * Who invoices whom: "q" is the platform, "s" the specialist and "c" the client. A "refund" reverses the invoices to
 * the client ("s2c" and "q2c").
 */
export type InvoiceKind = 's2c' | 'refund' | 'q2c' | 's2q' | 'q2s'

export interface Line {
  text: string
  amount: number
}

export interface Invoice {
  /** The code of the issuer's series, followed by the number in this series. */
  number: string
  date: number
  kind: InvoiceKind
  /** The id of the appointment, sale, purchase or statement for which the invoice was issued. */
  about: string
  issuer: Party
  recipient: Party
  lines: Line[]
  currency: string
  total: number
  /** Such as "Card" or "Cash". */
  paidWith?: string
  /** Missing until the invoice is sent to the national e-invoicing service. */
  eInvoice?: EInvoice
}

export interface EInvoice {
  id: number
  status: 'UNKNOWN' | 'WORK_IN_PROGRESS' | 'SUCCESS' | 'FAILED'
  /** All changes of the status, the oldest first. */
  audit: EInvoiceAuditEntry[]
}
