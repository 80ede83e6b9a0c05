import type { Phone } from './phone'

/** What a person's and a company's billing details share. Whatever else the back end sends goes back unchanged. */
export interface BillingDetails extends Phone {
  /** In Romania the county's code, in its capital the city's too; elsewhere their names. */
  state?: string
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
  /** Family name, as the back end spells it. */
  surename?: string
  /** Two letters, such as "RO". */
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

/** Both sets of a client. One that isn't complete travels as null. */
export interface BillingRecords {
  person?: PersonBillingDetails | null
  legal?: LegalBillingDetails | null
}
