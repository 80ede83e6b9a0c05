import type { AdminRestriction } from './adminMenu'
import type { CatalogEntry } from './catalogOption'

/** What a person may do. A specialist who runs the platform is both provider and admin. */
export interface UserRoles {
  isCustomer: boolean
  isProvider: boolean
  isAdmin: boolean
  /** Runs a partner company's programme for its employees. */
  isCustCorporateAdmin: boolean
  /** Runs a clinic. */
  isCorporateAdmin: boolean
}

export interface UserStore {
  code: string
}

/** The signed-in user. */
export interface UserDetails {
  id: number
  uuid: string
  fullName: string
  firstName: string
  /** A path below "/rest"; empty without a photo. */
  userPhoto: string
  /** Language code as the back end writes it, such as "EN". */
  language: string
  /** Which introductions are done. */
  onboarding?: { client: boolean; specialist: boolean }
  role: { isAdmin: boolean }
  premium: boolean
  profileURL: string
  providerProfileStatus: string
  /** The reason shown to a suspended specialist. */
  suspendedSpecialistComment: string | null
  stores: UserStore[]
  medicalDomain: boolean
  licensedInRo: boolean
  businessUnit?: string
  /** A client who began to set up a specialist's profile. */
  wizardStarted: boolean
  /** What an administrator may not open or do; nothing when all is allowed. */
  restrictions?: AdminRestriction | null
}

/** A specialist's appointment settings; lengths in minutes. */
export interface ProfileSettings {
  profileID?: number
  appDuration?: number
  /** `appDuration` as "hh:mm"; added by the app. */
  appDefaultDuration?: string
  appMinDuration?: number
  appMaxDuration?: number
  appTitle?: string
  defaultPrice?: number
  minPrice?: number
  /** Codes of the usual choice among the lists that follow them. */
  currency?: string
  currencies?: (CatalogEntry & { minValue: number })[]
  sessionType?: string
  sessionTypes?: CatalogEntry[]
  /** How many free meetings of half an hour are left. */
  freeMeets?: number
  createFreeMeetings?: boolean
  canAddFreeMeetings?: boolean
  canSetOfflineMeeting?: boolean
  customers?: { id: number; name: string }[]
  isPremium?: boolean
}

/** What the platform still asks of the user. */
export interface NewTerms {
  acceptedTerms: boolean
  shouldValidatePhone: boolean
}

/** The user's next appointments, as the homes announce them. */
export interface NextAppointments {
  count: number
  /** The first of them can be entered. */
  isStartable?: boolean
  appUuid?: string | null
}

/** A free first meeting that a visitor reserved before signing up; without fields when there is none. */
export interface FreeMeeting {
  freeMeetingId?: string
  startDate?: string
  endDate?: string
  timestamp?: number
  bookingMessage?: string
}
