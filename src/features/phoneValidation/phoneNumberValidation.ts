import { isValidPhoneNumber, type CountryCode } from 'libphonenumber-js/min'
import { dialCodeLabel, phoneCountryCodes } from '@/core/formats/phoneCountryCodes'
import { getI18n } from '@/core/sharedInstances'

/** Returns true if the phone number is valid, or else an error text. Example of a `country`: "Romania (+40)". */
export function phoneNumberValidation(number: string, country: string): true | string {
  const { countryCode } = phoneCountryCodes.find((row) => dialCodeLabel(row) === country) ?? {}
  // Only digits and spaces are allowed. A number with "+" could be valid in another country than the chosen one.
  const isValid =
    /^[\d ]+$/.test(number) && isValidPhoneNumber(number, countryCode as CountryCode | undefined)
  return isValid || getI18n().t('personal.invalidMobilePhoneNumber')
}
