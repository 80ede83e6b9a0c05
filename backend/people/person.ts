import type { MinimalUserDetails } from '@/types/booking'
import type { PersonalDetails } from '@/types/personalDetails'
import type { BillingLegal, BillingTab, SettingsTab } from '@/types/practice'
import type { SessionTypeCode } from '@/types/slot'
import type { Qualification } from '@/types/specialistProfile'
import type { SpecialistReview } from '@/types/specialistReview'
import type { NewTerms, UserDetails, UserRoles } from '@/types/user'
import type { Look } from '../files/portrait'
import type { Week } from './week'

/** Somebody's one record. Every reply that shows the person is made from it. */
export interface Person {
  id: number
  uuid: string
  /** Such as "Dr."; only the own account shows it. */
  title?: string
  firstName: string
  lastName: string
  /** Drawn, one that can't be loaded, or the `uploadedPhoto`. */
  photo?: Look | 'broken' | 'uploaded'
  /** Its address holds the key: nobody can guess it, and no browser takes an earlier photo for it. */
  uploadedPhoto?: { key: string; picture: string }
  /** Like that `picture`, a cropped one as SVG. */
  signature?: string
  /** What a specialist offers. */
  practice?: Practice
  /** When a client became one. */
  specialistSince?: number
  /** What a client has entered on the way to becoming a specialist, and the wizard's last stored step. */
  draftPractice?: Practice
  wizardStep?: string

  /** What the person's login shows, in a word; tests and `/_local` find it by this. Without it there is no login. */
  case?: string
  email: string
  /** Absent while the person has never set one. */
  password?: string
  status: 'active' | 'inactive' | 'suspended' | 'deleted'
  /** The token of the session that deleted the account. Until its log-out it may read, for the farewell. */
  lastSession?: string
  roles: UserRoles
  terms: NewTerms
  /** Those of the user's details that follow from nothing else in this record. */
  details: Omit<UserDetails, FollowingDetails>
  /** Where notices go; differs from the login address for people whose employer pays. */
  notificationEmail: string
  /** The person hasn't confirmed the address yet. */
  isUnconfirmed?: boolean
  /** The person's company allows no meetings at an office. */
  isOfficeBanned?: boolean
  home?: Pick<PersonalDetails, 'countryId' | 'state' | 'city' | 'address' | 'zipCode'>
  personal?: Pick<PersonalDetails, 'ssn' | 'genderId' | 'birthDate' | 'studiesId'>
  /** Such as "Europe/Bucharest". */
  timezone?: string
  /** The phone number on file. */
  contact?: Pick<MinimalUserDetails, 'phoneCountryCode' | 'phoneNumber'>
  /** A code is sent to that number before each video session. */
  joinsWithCode?: boolean
  /** Codes of what the person is interested in. */
  preferences?: { interests: string[]; services: string[] }
  /** The code that was given at sign-up, until it has been rewarded. */
  referredWith?: string
  /** Opens the page that sets a new password, once. */
  resetToken?: string
}

type FollowingDetails =
  | 'id'
  | 'uuid'
  | 'fullName'
  | 'firstName'
  | 'userPhoto'
  | 'role'
  | 'profileURL'
  | 'medicalDomain'
  | 'licensedInRo'

export interface Practice {
  /** What articles, paid chats and bookings call the specialist. */
  profileID: number
  /** Slug of the public profile. */
  pemixUrl: string
  /** No search, match or list names the profile. */
  isUnlisted?: boolean
  profession: string
  /** In the specialist's own words. */
  about: string
  /** The same at length, as markup, and links to videos, separated by commas. */
  description?: string
  videos?: string
  links?: Record<'facebookLink' | 'linkedInLink' | 'twitterLink', string>
  qualifications?: Record<'education' | 'licenses' | 'memberships', Qualification[]>
  /** The code of a country. */
  licensedIn?: string
  /** In whose name invoices are made out. */
  billing?: BillingTab
  /** Codes, the main speciality first. */
  domain: string
  specialities: [string, ...string[]]
  proficiencies: string[]
  demographics?: string[]
  benefits: string[]
  languages: string[]
  /** How many reviews the seed gives, from 0 to 25. */
  reviews: number
  /** Those written since, by the appointment that they are about. */
  newReviews?: Record<string, SpecialistReview>
  /** How often the specialist has mailed the profile to somebody. */
  shares?: number
  sessions: number
  years: number
  /** What a session costs on the list. */
  price: number
  currency: string
  /** From which the slots are made. */
  week: Week
  place: SessionTypeCode
  /** Without one, the specialist meets online only. */
  office?: Office
  /** What a new appointment is called, and its minutes. */
  appTitle: string
  appDuration: number
  /** In which the specialist can invoice; `currency` is one of them. */
  currencies: string[]
  billingLegals: BillingLegal[]
  /** Half hours that are left to give away. */
  freeMeets: number
  /** Clients whom the specialist has entered by hand. */
  addedClients?: number[]
  /** The first words of every conversation, in place of the usual ones. */
  greeting?: string
  /** How many messages a day one may write without paying; "new" is whoever has bought nothing yet. */
  messageLimits?: { client?: number; newClient?: number }
  /** Those who have booked a meeting. */
  buyers?: number[]
  /** Written conversations; `names` by the language's code. */
  paidChat: { names: Record<string, string>; offers: PaidChatOffer[] }
  /** Those settings that nothing else in this record holds. */
  preferences: SettingsTab
  /** The account that `details.premium` tells of. */
  premium?: { until: number; autoRenew?: boolean }
  /** A partner clinic's links find the specialist by it. */
  clinicCode?: string
}

/** One that was never put on the map has its address alone. */
export interface Office {
  address: string
  zoom?: number
  lat?: number
  lng?: number
  city?: string
  countryCode?: string
}

interface PaidChatOffer {
  product: string
  days: number
  price: number
  currency: string
  isActive: boolean
}

/** A person who has a login. */
export type Account = Person & { case: string }

/** A person whom clients can find. */
export type Specialist = Person & { practice: Practice }

export const nameOf = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`.trim()

/** The written conversations that a client can buy. */
export const paidChatsOffered = ({ practice }: Specialist) =>
  practice.paidChat.offers.filter(({ isActive }) => isActive)

/** A path below "/rest"; empty without a photo. */
export const photoOf = ({ id, photo, uploadedPhoto }: Person) =>
  photo ? `/public/call/getPhoto/${uploadedPhoto?.key ?? id}` : ''

export const lookOf = ({ photo }: Person) => (typeof photo === 'string' ? undefined : photo)
