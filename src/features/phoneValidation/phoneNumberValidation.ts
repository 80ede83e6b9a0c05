import { getCountryCallingCode, isValidPhoneNumber, type CountryCode } from 'libphonenumber-js/min'
import { dialCodeLabel, phoneCountryCodes } from '@/core/formats/phoneCountryCodes'
import { getI18n } from '@/core/sharedInstances'

/** Returns true if the phone number is valid, or else an error text. Example of a `country`: "Romania (+40)". */
export function phoneNumberValidation(number: string, country: string): true | string {
  const row = phoneCountryCodes.find((row) => dialCodeLabel(row) === country)
  const countryCode = row?.countryCode as CountryCode
  // Only digits and spaces are allowed. A number with "+" could be valid in another country than the chosen one.
  const isValid =
    /^[\d ]+$/.test(number) &&
    isValidPhoneNumber(number, countryCode) &&
    !repeatsCountryCode(number, countryCode)
  return isValid || getI18n().t('personal.invalidMobilePhoneNumber')
}

/**
 * An SMS to "40712345678" in Romania (+40) would go to "+40 40712345678". But some valid numbers begin with their
 * country's code, such as Italian mobile numbers, so the whole number is checked.
 */
function repeatsCountryCode(number: string, country: CountryCode): boolean {
  const code = getCountryCallingCode(country)
  return number.startsWith(code) && !isValidPhoneNumber(`+${code}${number}`)
}
