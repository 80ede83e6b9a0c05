import type { AppointmentStatus } from './appointmentStatus'
import type { SessionTypeCode } from './slot'

/** A session of a specialist with a client, as the back end lists it. Times are epoch milliseconds. */
export interface Appointment {
  id: string
  /** Same as `id`, but only set in some replies. */
  uuid?: string
  title?: string
  desc?: string
  /** Start and end. Some replies call them `startDate` and `endDate`. */
  sd: number
  ed: number
  startDate?: number
  endDate?: number
  status: AppointmentStatus
  /** True if the status is "NEW TIME PROPOSED" and the signed-in user has proposed that time. */
  personalStatus?: boolean
  sessionTypeCode: SessionTypeCode
  /** Display name of the session type. */
  sessionType?: string
  /** "SUB" means that only a clinic's subscribers can book the session, "FFSUB" that it is free for them. */
  serviceType?: string
  /** `id` of the company (`BillingLegal`) that issues the invoice. */
  billingLegal?: number
  /** Some replies call this field `isFree`. */
  free?: boolean
  isFree?: boolean
  price?: number
  currencyCode?: string
  /** Display names of both participants. */
  specialist?: string
  customer?: string
  /** User ids of the client and the specialist. */
  consumerID?: number
  providerID?: number
  /** The client's `uuid`. The appointment editor identifies clients by it, not by their user id. */
  consumerUUID?: string
  /** True for a group session. `participants` is then the number of places. */
  isOne2many?: boolean
  participants?: number
  /** Photo of the other participant. `specialistPhoto` is always the specialist's. */
  photoPath?: string
  specialistPhoto?: string
  /** The specialist's profession, such as "Clinical psychologist". */
  mainSpecialty?: string
  /** Slug of the specialist's public profile. Other records call it `pemixUrl`, `providerUrl` or `profileURL`. */
  pemixURL?: string
  /** True for a group session that has participants. The list shows each participant's own appointment below it. */
  hasChildren?: boolean
  /** "AUTO ENDED" means that the session can't be joined any more. */
  event?: string
  canBeEdited?: boolean
  /** The client may switch between an online session and one at the office. */
  canBeConverted?: boolean
  canBeRescheduled?: boolean
  canBeBooked?: boolean
  canBeRated?: boolean
  alreadyReviewed?: boolean
  /** The user may open the notes and documents of an online session. */
  canSeeOnlineDetails?: boolean
  /** The user may write notes and add documents for a session at the office. */
  canEnterOfflineDetails?: boolean
}

/** Selects the appointments to list. Times are epoch milliseconds. */
export interface AppointmentFilter {
  startDate?: number
  endDate?: number
  ascending?: boolean
  /** User id of the other participant. */
  partner?: number | string | null
  /** Set this to the `id` of a group session to list only its participants' appointments. */
  parentUuid?: string
}

/** What the appointment editor sends to save an appointment. Times are epoch milliseconds. */
export interface AppointmentSaveBody {
  /** 0 for a new appointment. */
  id: string | 0
  /** The client of a private appointment. Null if any client may book it. */
  uuidConsumer: string | null
  title: string | null
  description?: string
  isFree: boolean
  price: number | null
  currencyCode: string | null
  /** A `SessionTypeCode` in lower case. */
  sessionType: string | null
  sdate: number
  edate: number
  billingLegal: number | null
  serviceType: string | null
  /** Only sent for a group session. */
  participantsNo?: number
  uuidProvider: string
  /** The back end requires these three fields, but ignores their values. */
  duration: 0
  runningAppID: 0
  idProvider: null
}
