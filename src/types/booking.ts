import type { SessionTypeCode } from './slot'

/** A person or a company pays. */
export type BillingMethod = 'PRSN' | 'LGL'

/** "Full" means one of the specialist's external payment methods, such as an insurer. It pays the whole price. */
export type PaymentTypeCode = 'Card' | 'Cash' | 'DirectTransfer' | 'Full'

/** The appointment or the slot being booked. */
export interface BookingAppDetails {
  /** Empty for a slot until its terms are accepted. */
  appUUID?: string
  title?: string
  /** Epoch milliseconds. */
  startDate?: number
  endDate?: number
  sessionTypeCode?: SessionTypeCode
  /** Its name. */
  sessionType?: string
  /** As a slot's. */
  serviceType?: string
  free?: boolean
  /** "companyBenefits" when the client's company pays. */
  isFreeReason?: string
  freeReason?: string
  clinicName?: string
  initialPrice?: number
  currency?: string
  /** "MBP" or "mobilpay" keeps cards, "STR" shows the card form. */
  paymentProvider?: string
  medicalDomain?: boolean
  /** Slug of the specialist's public profile; `pemixUrl`, `pemixURL` and `profileURL` in other records. */
  providerUrl?: string
  /** A path of the app's host. */
  providerPhotoSrc?: string
  /** Full name. */
  specialist?: string
  transferBankAccounts?: BankAccount[]
  pemixBankAccounts?: BankAccount[]
  rescheduleConstraint?: boolean
  rescheduleConstraintObj?: { translationKey?: string; translationParams?: { bufferHours?: number | string } }
}

export interface BankAccount {
  currency: string
  beneficiary: string
  iban: string
  swift: string
  bank?: string
  country?: string
}

/** The specialist being booked. */
export interface BookingSpecialist {
  /** The specialist as a user; `userID` in the records of a profile. */
  providerUserId?: number
  /** Full name. */
  specialist?: string
  /** A partner clinic's code. */
  clinic?: string
  providerPhotoSrc?: string
  allowOfficePayment?: boolean
  medicalDomain?: boolean
  specialistMapMarker: { marker?: { lat: number; lng: number }; officeAddress?: string }
}

/** How the client paid before. */
export interface BookingClientDetails {
  /** The last card's number, masked. */
  panMasked?: string
  /** The client agreed to keep the card. */
  payFaster?: boolean
  /** The lines of the billing details. */
  personDetails?: string[]
  companyDetails?: string[]
  billingMethod?: BillingMethod
  canBookOffline?: boolean
}

/** The paid chat being bought. */
export interface PaidChatDetails {
  saleID?: number | string
  title?: string
  currency?: string
  initialPrice?: number
  /** By billing method. */
  prices?: Partial<Record<BillingMethod, number>>
  pricesTooltip?: Partial<Record<BillingMethod, string>>
  /** Epoch milliseconds. */
  startDate?: number
  endDate?: number
  /** Full name, and slug of the public profile. */
  specialist?: string
  providerUrl?: string
  /** The specialist's profile; `profileID` in the records of a profile. */
  providerId?: number
  sessionType?: string
  paymentProvider?: string
  pemixBankAccounts?: BankAccount[]
  /** Until the client chooses. */
  billingMethod?: BillingMethod
  payFaster?: boolean
}

/** The voucher being bought. */
export interface VoucherDetails {
  title?: string
  currency?: string
  initialPrice?: number
  prices?: Partial<Record<BillingMethod, number>>
  sessionType?: string
  paymentProvider?: string
  pemixBankAccounts?: BankAccount[]
  /** Until the client chooses. */
  billingMethod?: BillingMethod
}

/** A voucher on sale. */
export interface Voucher {
  code: string
  name?: string
  /** Its value as clients read it. */
  description: string
  /** In RON: what it costs, and the credit that it gives. */
  price: number
  quantity: number
}

/** A paid chat or something else from the store that was bought. */
export interface OrderSummary {
  productType?: string
  profileId?: number
  title?: string
  currency?: string
  value?: number
}

/** The little that the platform must know of a client; `name` is the first name, `surname` the family name. */
export interface MinimalUserDetails {
  name?: string
  surname?: string
  /** Country and dial code, such as "Romania (+40)"; "null" when there is none. */
  phoneCountryCode?: string
  phoneNumber?: string
  verifiedPhoneNumber?: boolean
}

/** For whom medical papers are made out. Here `firstName` holds the family name and `lastName` the first name. */
export interface Beneficiary {
  firstName?: string
  lastName?: string
  /** The personal identification number. */
  ssn?: string
}

export type BookingContext = 'setup' | 'success' | 'pending' | 'failed'

/** What the booking page tells; it writes its progress here. */
export interface BookingPageDetails {
  context: BookingContext | ''
  titles: Record<BookingContext, string>
  subtitles: Record<BookingContext, string>
  orderID: string
  /** It can't be booked. */
  appointmentWithIssues: boolean
  corporateProductId: string | number
  /** "SUB_ONLY" when it is for subscribers. */
  failedReason: '' | 'SUB_ONLY'
}

/** Books a meeting that costs the client nothing. */
export interface FreeBooking {
  uuid: string
  sessionTypeCode?: SessionTypeCode
  firstFree: false
  freeReason?: string
  bookingMessage?: string
}

/** Books a meeting that the client's company pays. */
export interface CompanyBooking {
  appointmentUUID: string
  sessionType?: string
  billingMethod: 'PRSN'
  productId?: number | string
  freeReason?: string
}
