/** A time that can be booked with a specialist. */
export interface AvailabilitySlot {
  /** The appointment that the specialist offers; empty for an open slot, which is booked by its start. */
  id?: string
  /** Epoch milliseconds. */
  startDate: number
  endDate: number
  /** The start as text. */
  startDateStr?: string
  price?: number
  currency?: string
  sessionTypeCode?: SessionTypeCode
  free?: boolean
  /** Why it is free for this client, such as "companyBenefits". */
  isFreeReason?: string
  /** "SUB" only with a subscription, "FFSUB" paid or free with one; empty for a paid meeting. */
  serviceType?: string
}

/** "Both" leaves the choice to the client. */
export type SessionTypeCode = 'Online' | 'Offline' | 'Both' | 'Instant_Offline'

/** What holds for the slots that name nothing else. */
export interface SlotsDefaults {
  currency?: string
  price?: number
  firstMeetingDiscount?: number | string
}

export interface SlotsReply extends SlotsDefaults {
  slots: AvailabilitySlot[]
}
