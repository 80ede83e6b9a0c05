import type { Phone } from './phone'

/**
 * Billing details that persons and companies have in common. If the back end's record has other fields, the app saves
 * them unchanged.
 */
export interface BillingDetails extends Phone {
  /** The county: its code in Romania, its name elsewhere. */
  state?: string
  /** The name of the city. In Bucharest, this is the code of the sector. */
  city?: string
  address?: string
  zipCode?: string
  verifiedPhoneNumber?: boolean
  regForVAT?: boolean
  isPreferredBillingMethod?: boolean
}

export interface PersonBillingDetails extends BillingDetails {
  /** First name. */
  name?: string
  /** Family name. This is how the back end spells the field. */
  surename?: string
  /** ISO country code, such as "RO". */
  countryId?: string
  /** The personal identification number. */
  ssn?: string
}

export interface LegalBillingDetails extends BillingDetails {
  company?: string
  taxID?: string
  registrationNo?: string
  clientLegalCountryID?: string
  bankName?: string
  bankAccount?: string
}

/** A client's billing details as a person and as a company. Missing or incomplete details are null. */
export interface BillingRecords {
  person?: PersonBillingDetails | null
  legal?: LegalBillingDetails | null
}
