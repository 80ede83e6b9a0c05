/** A time at which clients can book a session with a specialist. */
export interface AvailabilitySlot {
  /** A slot without an id is booked by its start time. */
  id?: string
  /** Epoch milliseconds. */
  startDate: number
  endDate: number
  /** The start as text, as the back end formats it. */
  startDateStr?: string
  price?: number
  currency?: string
  sessionTypeCode?: SessionTypeCode
  free?: boolean
  /** Why the session is free for this client, such as "companyBenefits". */
  isFreeReason?: string
  /** "SUB" means that only a clinic's subscribers can book the session, "FFSUB" that it is free for them. */
  serviceType?: string
  /** The company that issues the invoice (`id` of a `BillingLegal`). */
  billingLegal?: number
}

/** "Both" lets the client choose between "Online" and "Offline" (at the office). */
export type SessionTypeCode = 'Online' | 'Offline' | 'Both' | 'Instant_Offline'

/** Values for all slots that don't set these fields themselves. */
export interface SlotsDefaults {
  currency?: string
  price?: number
  firstMeetingDiscount?: number | string
}

export interface SlotsReply extends SlotsDefaults {
  slots: AvailabilitySlot[]
}
