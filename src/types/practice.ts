import type { CatalogEntry } from './catalogOption'
import type { SessionTypeCode } from './slot'

/*
 * The settings of a specialist's practice, with one record for each tab of the profile settings. The tabs edit these
 * records in place and send them back whole, including fields that only the back end knows.
 */

/** The specialist's weekly schedule, and the absences from it. */
export interface Availability {
  meetingType: SessionTypeCode
  /** In minutes. */
  meetingDuration: number
  weekdays: { code: string; checked: boolean; range: AvailabilityRange[] }[]
  /** Absences. `from` and `to` are epoch milliseconds, or `Date` objects after the user has edited them. */
  outOfOffice: { checked: boolean; range: { from: number | Date; to: number | Date } }[]
}

/** A part of a day in which clients can book. `from` and `to` are UTC times, such as "09:30". */
export interface AvailabilityRange {
  from: string
  to: string
  isFree?: boolean
  currency?: string
  price?: number
  /** The company that issues the invoice (`id` of a `BillingLegal`), and the code of one of its services. */
  billingLegal?: number | null
  serviceType?: string | null
}

/** A currency in which the specialist can set prices, with the lowest price allowed. */
export interface CurrencyOption extends CatalogEntry {
  minValue: number
}

/** A legal entity that invoices the specialist's sessions: the specialist's own company, or a clinic. */
export interface BillingLegal {
  id: number
  name: string
  clinic?: string
  /** `name` is a translation key. */
  serviceTypes: { code: string; name: string }[]
}

export interface AboutTab {
  /** HTML. */
  description: string
  videos: { value: string; hasError: boolean }[]
}

/** What a specialist does. The first five fields are codes from the back end's lists. */
export interface ProfessionalTab {
  domainCode?: string
  mainSpeciality?: string
  specialities?: string[]
  demographics?: string[]
  proficiencies?: string[]
  medicalDomain?: boolean
  /** The country in which the specialist is licensed. */
  licensedIn?: string
  facebookLink?: string
  linkedInLink?: string
  twitterLink?: string
  officeAddress?: string
  officeCity?: string
  officeCountryCode?: string
  /** Position of the office on the map, as JSON. */
  officeMapMarker?: string
}

export interface SettingsTab {
  paymentInterval?: string
  /** The platform's fee in percent: for a client's first session, and for all later sessions. */
  firstMeetingProviderPercent?: number
  pemixPercent?: number
  price?: number
  currency?: string
  /** Default title of new appointments, and their default length in minutes. */
  appTitle?: string
  appDuration?: number
  /** Clients can reschedule an appointment until this many hours before its start. */
  rescheduleBuffer?: number | string
  firstMeetingDiscount?: string
  /** If nobody has booked a private appointment this many hours before it starts, all clients can book it. */
  privateMeetingExpiration?: number
  /** If nobody has booked an appointment this many minutes before it starts, it expires. */
  meetingExpiration?: number
  sendMoneyBack?: boolean
  allowOfficePayment?: boolean
  offersCorporateDiscount?: boolean
  preferredAppointmentType?: SessionTypeCode
  language?: string
  freeMeets?: number | string
  longSession?: boolean
  notificationEmail?: string
  /** Reminders one hour ("long"), 30, 15 and 5 minutes before an appointment. */
  longBeforeStartEmail?: boolean
  longBeforeStartSMS?: boolean
  mediumBeforeStartEmail?: boolean
  mediumBeforeStartSMS?: boolean
  shortBeforeStartEmail?: boolean
  shortBeforeStartSMS?: boolean
  shortestBeforeStartEmail?: boolean
  shortestBeforeStartSMS?: boolean
  onPrivateMessageEmail?: boolean
  onBookingEmail?: boolean
  onBookingSMS?: boolean
  /** The specialist is notified when clients ask for help. */
  proactiveSearch?: boolean
  /** The specialist's greeting, which clients see in a new chat. */
  proactiveSearchMessage?: string
  showChat?: boolean
}

export interface BillingTab {
  company?: string
  taxID?: string
  registrationNo?: string
  vat?: string
  regForVAT?: boolean
  legalCountryID?: string
  /** Codes for Romanian counties and for the sectors of Bucharest, names for all other places. */
  state?: string
  city?: string
  address?: string
  zipCode?: string
  /** Country and dial code, such as "Romania (+40)". */
  phoneCountryCode?: string
  phoneNumber?: string
  /** Prefix of the specialist's invoice numbers, and the last number that was used. */
  invoiceCode?: string
  invoiceNr?: string
  bankAccounts?: { currency: string; iban: string; bankName: string }[]
}

/** The paid chats that a specialist sells, and how many messages clients can send without a paid chat. */
export interface StoreTab {
  /** How many messages a client can send to the specialist in 24 hours. */
  messageLimit?: number
  /** The limit for clients who haven't bought anything from the specialist yet. */
  newClientMessageLimit?: number
  products: {
    product: string
    translation: string
    price: number
    currency?: { code: string; minValue: number }
    currencyCode?: string
    status: boolean
  }[]
  typeTranslations: { translations: { language: string; translation: string }[] }[]
  currencies: (CatalogEntry & Partial<CurrencyOption>)[]
}

/** The part of a `StoreTab` that is sent to save it. */
export interface SentStore extends Omit<StoreTab, 'products' | 'currencies'> {
  products: { product: string; price: number; currency?: string; status: boolean }[]
}

export interface PremiumTab {
  email?: string
  firstName?: string
  lastName?: string
  /** In epoch milliseconds. Missing without a premium account. */
  premiumExpiryDate?: number
  autoRenew?: boolean
}

/** A document that a specialist or a client has uploaded to the profile. */
export interface ProfileDocument {
  id: number
  name: string
  /** Name of the uploaded file, while `name` is the document's title. */
  fileName?: string
  comments?: string
  /** Codes of domains, separated by commas. Specialists in these domains can see the client's document. */
  sharedWith?: string
}
