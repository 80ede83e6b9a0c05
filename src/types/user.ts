import type { AdminRestriction } from './adminMenu'
import type { CatalogEntry } from './catalogOption'

/** The roles of a user, who can have several of them, such as provider (specialist) and admin. */
export interface UserRoles {
  isCustomer: boolean
  isProvider: boolean
  isAdmin: boolean
  /** Manages a partner company's programme for its employees. */
  isCustCorporateAdmin: boolean
  /** Manages a clinic. */
  isCorporateAdmin: boolean
}

export interface UserStore {
  code: string
}

export interface UserDetails {
  id: number
  uuid: string
  fullName: string
  firstName: string
  /** Path of the photo, relative to "/rest". Empty if there is none. */
  userPhoto: string
  /** Language code in upper case, such as "EN". */
  language: string
  /** Whether the user has finished the onboarding as a client and as a specialist. */
  onboarding?: { client: boolean; specialist: boolean }
  role: { isAdmin: boolean }
  premium: boolean
  profileURL: string
  providerProfileStatus: string
  /** Why the specialist's account is suspended. */
  suspendedSpecialistComment: string | null
  stores: UserStore[]
  medicalDomain: boolean
  licensedInRo: boolean
  businessUnit?: string
  /** The client has started to sign up as a specialist, but hasn't finished. */
  wizardStarted: boolean
  /** Limits what an administrator may open and do. Missing if everything is allowed. */
  restrictions?: AdminRestriction | null
}

/** A specialist's defaults and limits for new appointments. Durations are in minutes. */
export interface ProfileSettings {
  profileID?: number
  appDuration?: number
  /** Default length of an appointment, as "hh:mm". */
  appDefaultDuration?: string
  appMinDuration?: number
  appMaxDuration?: number
  appTitle?: string
  defaultPrice?: number
  minPrice?: number
  /** `currency` and `sessionType` are the defaults. `currencies` and `sessionTypes` list all choices. */
  currency?: string
  currencies?: (CatalogEntry & { minValue: number })[]
  sessionType?: string
  sessionTypes?: CatalogEntry[]
  /** How many free meetings the specialist can still offer. A meeting of half an hour uses up two. */
  freeMeets?: number
  createFreeMeetings?: boolean
  canAddFreeMeetings?: boolean
  canSetOfflineMeeting?: boolean
  customers?: { id: number; name: string }[]
  isPremium?: boolean
}

export interface NewTerms {
  acceptedTerms: boolean
  shouldValidatePhone: boolean
}

/** The user's upcoming appointments, as the home page shows them. */
export interface NextAppointments {
  count: number
  /** One of the upcoming appointments can be joined now. `appUuid` is the id of that appointment. */
  isStartable?: boolean
  appUuid?: string | null
}

/** A free first session that a visitor reserved before signing up. All fields are missing if there is none. */
export interface FreeMeeting {
  freeMeetingId?: string
  startDate?: string
  endDate?: string
  timestamp?: number
  bookingMessage?: string
}
