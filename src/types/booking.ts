import type { SessionTypeCode } from './slot'

/** Who is billed: a person ("PRSN") or a company ("LGL"). */
export type BillingMethod = 'PRSN' | 'LGL'

/** "Full" means that somebody else pays the whole price, such as the client's health insurer. */
export type PaymentTypeCode = 'Card' | 'Cash' | 'DirectTransfer' | 'Full'

/** The appointment or free slot that the client is booking. */
export interface BookingAppDetails {
  /** Id of the appointment. Missing for a free slot. */
  appUUID?: string
  title?: string
  /** Epoch milliseconds. */
  startDate?: number
  endDate?: number
  sessionTypeCode?: SessionTypeCode
  /** Display name of the session type. */
  sessionType?: string
  /** "SUB" means that only a clinic's subscribers can book the session, "FFSUB" that it is free for them. */
  serviceType?: string
  free?: boolean
  /** "companyBenefits" when the client's company pays. */
  isFreeReason?: string
  freeReason?: string
  clinicName?: string
  initialPrice?: number
  currency?: string
  /** The payment provider's code: "STR" for Stripe, "MBP" or "mobilpay" for Mobilpay. */
  paymentProvider?: string
  medicalDomain?: boolean
  /** Slug of the specialist's public profile. Other records call it `pemixUrl`, `pemixURL` or `profileURL`. */
  providerUrl?: string
  /** Path of the photo on the app's host. */
  providerPhotoSrc?: string
  /** The specialist's full name. */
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

export interface BookingSpecialist {
  /** The specialist's user id. `SpecialistIdentity` calls it `userID`. */
  providerUserId?: number
  /** The specialist's full name. */
  specialist?: string
  /** Code of the partner clinic that the specialist works for. */
  clinic?: string
  providerPhotoSrc?: string
  allowOfficePayment?: boolean
  medicalDomain?: boolean
  specialistMapMarker: { marker?: { lat: number; lng: number }; officeAddress?: string }
}

/** The client's saved card and billing details, offered again for this booking. */
export interface BookingClientDetails {
  /** Number of the saved card, such as "5****4444". */
  panMasked?: string
  /** The client agreed to save the card for later payments. */
  payFaster?: boolean
  /** The billing details as lines of text. */
  personDetails?: string[]
  companyDetails?: string[]
  billingMethod?: BillingMethod
  canBookOffline?: boolean
}

/** A paid chat, which allows the client to exchange messages with a specialist for some days. */
export interface PaidChatDetails {
  saleID?: number | string
  title?: string
  currency?: string
  initialPrice?: number
  prices?: Partial<Record<BillingMethod, number>>
  pricesTooltip?: Partial<Record<BillingMethod, string>>
  /** Epoch milliseconds. */
  startDate?: number
  endDate?: number
  /** The specialist's full name, and the slug of the public profile. */
  specialist?: string
  providerUrl?: string
  /** Id of the specialist's profile. `SpecialistIdentity` calls it `profileID`. */
  providerId?: number
  sessionType?: string
  paymentProvider?: string
  pemixBankAccounts?: BankAccount[]
  /** The billing method to use until the client chooses one. */
  billingMethod?: BillingMethod
  payFaster?: boolean
}

/** The voucher that the client is buying. */
export interface VoucherDetails {
  title?: string
  currency?: string
  initialPrice?: number
  prices?: Partial<Record<BillingMethod, number>>
  sessionType?: string
  paymentProvider?: string
  pemixBankAccounts?: BankAccount[]
  /** The billing method to use until the client chooses one. */
  billingMethod?: BillingMethod
}

/** A voucher that clients can buy for themselves or as a gift. */
export interface Voucher {
  code: string
  name?: string
  /** Describes the voucher's value, such as "Voucher 500". */
  description: string
  /** In RON. The client pays `price`, and gets `quantity` as credit. */
  price: number
  quantity: number
}

/** What was bought with an order that isn't for an appointment, such as a paid chat. */
export interface OrderSummary {
  productType?: string
  profileId?: number
  title?: string
  currency?: string
  value?: number
}

/**
 * The least that the platform must know about a client: first name (`name`), family name (`surname`) and phone number.
 */
export interface MinimalUserDetails {
  name?: string
  surname?: string
  /** Country and dial code, such as "Romania (+40)". The string "null" if there is none. */
  phoneCountryCode?: string
  phoneNumber?: string
  verifiedPhoneNumber?: boolean
}

/** The person named on medical documents. `firstName` holds the family name, and `lastName` the first name. */
export interface Beneficiary {
  firstName?: string
  lastName?: string
  /** The personal identification number. */
  ssn?: string
}

export type BookingContext = 'setup' | 'success' | 'pending' | 'failed'

/** The state of the booking page, with its texts for each step. */
export interface BookingPageDetails {
  context: BookingContext | ''
  titles: Record<BookingContext, string>
  subtitles: Record<BookingContext, string>
  orderID: string
  /** The appointment can't be booked. */
  appointmentWithIssues: boolean
  corporateProductId: string | number
  /** "SUB_ONLY" if only subscribers of a clinic can book the appointment. */
  failedReason: '' | 'SUB_ONLY'
}

/** Request to book a session that is free for the client. */
export interface FreeBooking {
  uuid: string
  sessionTypeCode?: SessionTypeCode
  firstFree: false
  freeReason?: string
  bookingMessage?: string
}

/** Request to book a session that the client's company pays for. */
export interface CompanyBooking {
  appointmentUUID: string
  sessionType?: string
  billingMethod: 'PRSN'
  productId?: number | string
  freeReason?: string
}
