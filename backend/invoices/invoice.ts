import type { EInvoiceAuditEntry } from '@/types/eInvoice'

/** Who issues or gets an invoice, as things stood on that day. */
export interface Party {
  /** The person's; the platform has none. */
  id?: number
  name: string
  /** Address and registration, a line each. */
  details: string[]
  taxID?: string
  /** An invoice tells its times by the recipient's clock. */
  timezone?: string
}

/** "q" is the platform, "s" the specialist, "c" the client. "refund" takes back what "c" got. */
export type InvoiceKind = 's2c' | 'refund' | 'q2c' | 's2q' | 'q2s'

export interface Line {
  text: string
  amount: number
}

export interface Invoice {
  /** The issuer's series and the place in it. */
  number: string
  date: number
  kind: InvoiceKind
  /** The id of the appointment, sale, purchase or statement. Each has at most one invoice of a kind. */
  about: string
  issuer: Party
  recipient: Party
  lines: Line[]
  currency: string
  total: number
  /** Such as "Card" or "Cash". */
  paidWith?: string
  /** Once it has been sent to the national e-invoicing service. */
  eInvoice?: EInvoice
}

export interface EInvoice {
  id: number
  status: 'UNKNOWN' | 'WORK_IN_PROGRESS' | 'SUCCESS' | 'FAILED'
  /** The oldest comes first. */
  audit: EInvoiceAuditEntry[]
}
