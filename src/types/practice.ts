import type { CatalogEntry } from './catalogOption'
import type { SessionTypeCode } from './slot'

/*
 * What a specialist sets up for the practice, one record for each tab of the profile settings. The tabs edit these
 * records in place and send them back whole, with fields that only the back end knows.
 */

/** The week in which a specialist can be booked. */
export interface Availability {
  meetingType: SessionTypeCode
  /** Minutes. */
  meetingDuration: number
  weekdays: { code: string; checked: boolean; range: AvailabilityRange[] }[]
  /** Absences; epoch milliseconds, or a date once edited. */
  outOfOffice: { checked: boolean; range: { from: number | Date; to: number | Date } }[]
}

/** Hours of a day, such as "09:30", in UTC. */
export interface AvailabilityRange {
  from: string
  to: string
  isFree?: boolean
  currency?: string
  price?: number
  /** `id` of a `BillingLegal`, and the code of one of its services. */
  billingLegal?: number | null
  serviceType?: string | null
}

/** A currency in which a specialist can ask a price, and the lowest price in it. */
export interface CurrencyOption extends CatalogEntry {
  minValue: number
}

/** For whom a specialist can invoice. */
export interface BillingLegal {
  id: number
  name: string
  clinic?: string
  /** `name` is a message key. */
  serviceTypes: { code: string; name: string }[]
}

export interface AboutTab {
  /** Markup. */
  description: string
  videos: { value: string; hasError: boolean }[]
}

/** Codes of the catalogs, unless told otherwise. */
export interface ProfessionalTab {
  domainCode?: string
  mainSpeciality?: string
  specialities?: string[]
  demographics?: string[]
  proficiencies?: string[]
  medicalDomain?: boolean
  /** A country. */
  licensedIn?: string
  facebookLink?: string
  linkedInLink?: string
  twitterLink?: string
  officeAddress?: string
  officeCity?: string
  officeCountryCode?: string
  /** Where the office is on the map: a record as JSON text. */
  officeMapMarker?: string
}

export interface SettingsTab {
  paymentInterval?: string
  /** The platform's share in percent, of a first and of every further meeting. */
  firstMeetingProviderPercent?: number
  pemixPercent?: number
  price?: number
  currency?: string
  /** An appointment's title and its length in minutes. */
  appTitle?: string
  appDuration?: number
  /** Hours before an appointment until which it can be moved. */
  rescheduleBuffer?: number | string
  firstMeetingDiscount?: string
  /** When an appointment that nobody booked expires, before its start: in hours, and in minutes. */
  privateMeetingExpiration?: number
  meetingExpiration?: number
  sendMoneyBack?: boolean
  allowOfficePayment?: boolean
  offersCorporateDiscount?: boolean
  preferredAppointmentType?: SessionTypeCode
  language?: string
  freeMeets?: number | string
  longSession?: boolean
  notificationEmail?: string
  /** Reminders an hour, 30, 15 and 5 minutes before an appointment. */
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
  /** Help requests reach the specialist, who greets with the message. */
  proactiveSearch?: boolean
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
  /** In Romania the codes of county and city, elsewhere their names. */
  state?: string
  city?: string
  address?: string
  zipCode?: string
  /** Country and dial code, such as "Romania (+40)". */
  phoneCountryCode?: string
  phoneNumber?: string
  /** The series of invoices and the last number in it. */
  invoiceCode?: string
  invoiceNr?: string
  bankAccounts?: { currency: string; iban: string; bankName: string }[]
}

/** What a specialist sells besides meetings. */
export interface StoreTab {
  /** Messages in 24 hours, from a client and from a new one. */
  messageLimit?: number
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

/** The store as it is saved. */
export interface SentStore extends Omit<StoreTab, 'products' | 'currencies'> {
  products: { product: string; price: number; currency?: string; status: boolean }[]
}

export interface PremiumTab {
  email?: string
  firstName?: string
  lastName?: string
  /** Epoch milliseconds; empty without a premium account. */
  premiumExpiryDate?: number
  autoRenew?: boolean
}

/** A document of a specialist or a client. */
export interface ProfileDocument {
  id: number
  name: string
  /** The stored file. */
  fileName?: string
  comments?: string
  /** Codes of the domains whose specialists may see a client's document, separated by commas. */
  sharedWith?: string
}
