import type { MinimalUserDetails } from '@/types/booking'
import type { PersonalDetails } from '@/types/personalDetails'
import type { BillingLegal, BillingTab, SettingsTab } from '@/types/practice'
import type { SessionTypeCode } from '@/types/slot'
import type { Qualification } from '@/types/specialistProfile'
import type { SpecialistReview } from '@/types/specialistReview'
import type { NewTerms, UserDetails, UserRoles } from '@/types/user'
import type { Look } from '../files/portrait'
import type { Week } from './week'

/** All that is known of a client or a specialist. Every reply that shows the person is made from this record. */
export interface Person {
  id: number
  uuid: string
  /** A title such as "Dr.". Other users don't see it. */
  title?: string
  firstName: string
  lastName: string
  /** A `Look` describes a drawn portrait. "broken" is a photo that fails to load. */
  photo?: Look | 'broken' | 'uploaded'
  /** The photo's URL contains the key, so nobody can guess it, and no browser shows an old photo from its cache. */
  uploadedPhoto?: { key: string; picture: string }
  /** A picture of the person's signature, as SVG markup. */
  signature?: string
  /** What a specialist offers. */
  practice?: Practice
  /** When the person became a specialist, if they were a client before. */
  specialistSince?: number
  /** What a client has entered so far in the wizard for becoming a specialist. */
  draftPractice?: Practice
  /** The furthest step that the client has saved in the wizard for becoming a specialist. */
  wizardStep?: string

  /** A short name for the demo account, such as "company". Only people with such a name can log in. */
  case?: string
  email: string
  /** Missing until the person has set a password. */
  password?: string
  status: 'active' | 'inactive' | 'suspended' | 'deleted'
  /** The session in which the user deleted the account. This session can still read data until the user logs out. */
  lastSession?: string
  roles: UserRoles
  terms: NewTerms
  /** The user's details that can't be computed from the other fields. */
  details: Omit<UserDetails, FollowingDetails>
  /** The address for notifications. It can differ from `email`, with which the person logs in. */
  notificationEmail: string
  /** The person hasn't confirmed the e-mail address yet. */
  isUnconfirmed?: boolean
  /** The person's company allows no meetings at an office. */
  isOfficeBanned?: boolean
  home?: Pick<PersonalDetails, 'countryId' | 'state' | 'city' | 'address' | 'zipCode'>
  personal?: Pick<PersonalDetails, 'ssn' | 'genderId' | 'birthDate' | 'studiesId'>
  /** Such as "Europe/Bucharest". */
  timezone?: string
  contact?: Pick<MinimalUserDetails, 'phoneCountryCode' | 'phoneNumber'>
  /** The person must enter a code from an SMS before joining a video session. */
  joinsWithCode?: boolean
  /** Codes of what the person is interested in. */
  preferences?: { interests: string[]; services: string[] }
  /** The referral code that was entered at sign-up. It is removed when the credit for it has been given. */
  referredWith?: string
  /** The token in the link that lets the person set a new password. The link works once. */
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
  /** The specialist's id in articles, paid chats and bookings. */
  profileID: number
  /** Slug of the public profile. */
  pemixUrl: string
  /** The profile isn't shown in the search, in matches or in lists. */
  isUnlisted?: boolean
  profession: string
  /** A short text in the specialist's own words. */
  about: string
  /** A long text, as HTML. */
  description?: string
  /** Links to videos, separated by commas. */
  videos?: string
  links?: Record<'facebookLink' | 'linkedInLink' | 'twitterLink', string>
  qualifications?: Record<'education' | 'licenses' | 'memberships', Qualification[]>
  /** The code of the country in which the specialist has a licence. */
  licensedIn?: string
  /** The company, tax number and bank accounts for the specialist's invoices. */
  billing?: BillingTab
  /** The codes of the domain and the specialities. The main speciality comes first. */
  domain: string
  specialities: [string, ...string[]]
  proficiencies: string[]
  demographics?: string[]
  benefits: string[]
  languages: string[]
  /** The number of sample reviews, from 0 to 25. */
  reviews: number
  /** Reviews that clients write while the local back end runs. The key is the appointment's id. */
  newReviews?: Record<string, SpecialistReview>
  /** How often the specialist has mailed the profile to somebody. */
  shares?: number
  sessions: number
  years: number
  /** The default price of a session, which is also shown in lists. */
  price: number
  currency: string
  /** The weekly hours, from which the free slots are computed. */
  week: Week
  place: SessionTypeCode
  /** A specialist without an office only meets clients online. */
  office?: Office
  /** The default title and length of an appointment. The length is in minutes. */
  appTitle: string
  appDuration: number
  /** The currencies in which the specialist can set prices. `currency` is one of them. */
  currencies: string[]
  billingLegals: BillingLegal[]
  /** The number of free half hours that the specialist can still give away. */
  freeMeets: number
  /** Clients whom the specialist has entered by hand. */
  addedClients?: number[]
  /** The specialist's own greeting for new clients in the chat. If it is missing, they get a standard text. */
  greeting?: string
  /** The number of free messages a day. `newClient` is for clients who have bought nothing yet. */
  messageLimits?: { client?: number; newClient?: number }
  /** The ids of clients who have booked a meeting with this specialist. */
  buyers?: number[]
  /** The paid chats. `names` holds the product's name in each language. */
  paidChat: { names: Record<string, string>; offers: PaidChatOffer[] }
  /** Settings such as reminders and discounts. */
  preferences: SettingsTab
  /** Until when a premium account is paid, and whether it is renewed automatically. */
  premium?: { until: number; autoRenew?: boolean }
  /** The code of the partner clinic at which the specialist works. */
  clinicCode?: string
}

/** Only the address is known if the specialist hasn't marked the office on the map. */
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

/** A person who can log in. `case` is the word by which tests find the account, such as "company". */
export type Account = Person & { case: string }

export type Specialist = Person & { practice: Practice }

export const nameOf = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`.trim()

export const paidChatsOffered = ({ practice }: Specialist) =>
  practice.paidChat.offers.filter(({ isActive }) => isActive)

/** The photo's path below "/rest", or an empty text if there is no photo. */
export const photoOf = ({ id, photo, uploadedPhoto }: Person) =>
  photo ? `/public/call/getPhoto/${uploadedPhoto?.key ?? id}` : ''

export const lookOf = ({ photo }: Person) => (typeof photo === 'string' ? undefined : photo)
