import { isValidEmail } from '@/core/formats/email'
import { ROMANIA } from '@/features/phoneValidation'
import type { PersonalDetails } from '@/types/personalDetails'

const requiredFields: (keyof PersonalDetails)[] = [
  'name',
  'surname',
  'countryId',
  'state',
  'city',
  'address',
  'zipCode',
  'genderId',
  'timezone',
]

const unlessNull = (text?: string | null) => (text && text !== 'null' ? text : '')

/** Returns the phone number for the form. The back end may send "null" as a text. */
export const phoneOf = ({ phoneCountryCode, phoneNumber }: PersonalDetails) => ({
  phoneCountryCode: unlessNull(phoneCountryCode) || ROMANIA,
  phoneNumber: unlessNull(phoneNumber),
})

export const isSamePhone = (one: PersonalDetails, other: PersonalDetails) =>
  one.phoneCountryCode === other.phoneCountryCode && one.phoneNumber === other.phoneNumber

/**
 * Returns the date of birth in milliseconds, or null if there is none. It is negative before 1970, and 0 is a date,
 * too.
 */
export function birthDateOf({ birthDate }: PersonalDetails): number | null {
  const moment = parseInt(String(birthDate))
  return Number.isNaN(moment) ? null : moment
}

export const isComplete = (details: PersonalDetails): boolean =>
  isValidEmail(details.username ?? '') &&
  requiredFields.every((field) => String(details[field] ?? '').trim()) &&
  birthDateOf(details) !== null &&
  (!details.phoneNumber || !!details.phoneCountryCode)
