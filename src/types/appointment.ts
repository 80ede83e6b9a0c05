import type { AppointmentStatus } from './appointmentStatus'
import type { SessionTypeCode } from './slot'

/** A meeting of a client and a specialist, as the back end lists it. Times are epoch milliseconds. */
export interface Appointment {
  id: string
  /** The same as `id`, in some replies; `appUUID` in the records of a booking. */
  uuid?: string
  title?: string
  desc?: string
  /** Start and end; some replies name them `startDate` and `endDate`. */
  sd: number
  ed: number
  startDate?: number
  endDate?: number
  status: AppointmentStatus
  /** The user proposed the new time that awaits an answer. */
  personalStatus?: boolean
  sessionTypeCode: SessionTypeCode
  /** Its name. */
  sessionType?: string
  /** As a slot's. */
  serviceType?: string
  /** `id` of the `BillingLegal` that invoices it. */
  billingLegal?: number
  /** Some replies to a client name it `isFree`. */
  free?: boolean
  isFree?: boolean
  price?: number
  currencyCode?: string
  /** Names of the two. */
  specialist?: string
  customer?: string
  /** The client and the specialist as users. */
  consumerID?: number
  providerID?: number
  /** The client's `uuid`, by which the editor knows clients. */
  consumerUUID?: string
  /** A group meeting, and its number of places. */
  isOne2many?: boolean
  participants?: number
  /** The other one's photo, and the specialist's. */
  photoPath?: string
  specialistPhoto?: string
  /** What the specialist is, in words. */
  mainSpecialty?: string
  /** Slug of the specialist's public profile; `pemixUrl`, `providerUrl` and `profileURL` in other records. */
  pemixURL?: string
  /** Further meetings hang on this one. */
  hasChildren?: boolean
  /** "AUTO ENDED" when nobody came back to it. */
  event?: string
  canBeEdited?: boolean
  /** Between online and offline, by the client. */
  canBeConverted?: boolean
  canBeRescheduled?: boolean
  canBeBooked?: boolean
  canBeRated?: boolean
  alreadyReviewed?: boolean
  /** Notes and documents of an online session may be opened. */
  canSeeOnlineDetails?: boolean
  /** The user writes the notes and files of an offline session. */
  canEnterOfflineDetails?: boolean
}

/** Which appointments to list; times in epoch milliseconds. */
export interface AppointmentFilter {
  startDate?: number
  endDate?: number
  ascending?: boolean
  /** The other one as a user. */
  partner?: number | string | null
  /** Lists what hangs on this appointment. */
  parentUuid?: string
}

/** What the editor sends; times in epoch milliseconds. */
export interface AppointmentSaveBody {
  /** 0 for a new one. */
  id: string | 0
  /** The client of a private meeting. */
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
  /** Only for a group. */
  participantsNo?: number
  uuidProvider: string
  /** The back end wants these, and reads none of them. */
  duration: 0
  runningAppID: 0
  idProvider: null
}
