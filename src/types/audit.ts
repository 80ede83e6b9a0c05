/** One change in the history of an appointment, an order, a client or an account. */
export interface AuditEntry {
  /** Name of the person who made the change. */
  partnerName: string
  /** Epoch milliseconds. */
  date: number
  /** The result of the change, such as "PAID" or "Blocked". */
  status: string
  /** May end with a date, written as "<text>=:=<DD-MM-YYYY HH:mm>". */
  comment?: string | null
}

export interface AuditHistory {
  title?: string
  auditList: AuditEntry[]
}
