/** One change in the history of an appointment, an order, a client or an account. */
export interface AuditEntry {
  /** Who made it. */
  partnerName: string
  /** Epoch milliseconds. */
  date: number
  /** What came of it. */
  status: string
  /** "<text>=:=<DD-MM-YYYY HH:mm>" carries a date. */
  comment?: string | null
}

export interface AuditHistory {
  title?: string
  auditList: AuditEntry[]
}
