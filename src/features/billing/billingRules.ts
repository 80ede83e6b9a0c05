import { getCookie } from '@/core/cookies'
import { dialCodeLabel, phoneCountryCodes } from '@/core/formats/phoneCountryCodes'
import { canPhoneBeSaved } from '@/features/phoneValidation'
import type { LegalBillingDetails, PersonBillingDetails } from '@/types/billing'

const areFilled = (...texts: (string | undefined)[]) => texts.every((text) => text?.trim())

export function isPersonValid(person: PersonBillingDetails): boolean {
  const { name, surename, countryId, address } = person
  return areFilled(name, surename, countryId, address) && canPhoneBeSaved(person, Infinity)
}

export function isLegalValid(legal: LegalBillingDetails): boolean {
  const { company, taxID, clientLegalCountryID, address } = legal
  return areFilled(company, taxID, clientLegalCountryID, address) && canPhoneBeSaved(legal)
}

const countryOfLanguage: Record<string, string> = { en: 'GB', el: 'GR' }

const rowOf = (country: string) => phoneCountryCodes.find((row) => row.countryCode === country.toUpperCase())

/** Returns the dial code that fits the user's language, or an empty text if none does. */
export function getUserDefaultPhoneCountryCode(locale: string): string {
  const [language = ''] = (getCookie('user_lang') || locale).toLowerCase().split('_')
  const row = rowOf(countryOfLanguage[language] ?? language) ?? rowOf(locale)
  return row ? dialCodeLabel(row) : ''
}

/** The message for an empty field. The booking page has less space, so there it is shorter. */
export const missingText = (isForBooking: boolean, field: 'address' | 'phoneNumber' = 'phoneNumber') =>
  isForBooking ? `customer.clientProfile.validations.${field}.required` : 'generic.alertCompleteAllMandatory'
