import { isValidPhoneNumber, type CountryCode } from 'libphonenumber-js/min'
import { dialCodeLabel, phoneCountryCodes } from '@/core/formats/phoneCountryCodes'
import { getI18n } from '@/core/sharedInstances'

/** A field's rule: true for a number that can exist in the country, given as in "Romania (+40)"; else what to say. */
export function phoneNumberValidation(number: string, country: string): true | string {
  const { countryCode } = phoneCountryCodes.find((row) => dialCodeLabel(row) === country) ?? {}
  // With a "+" of its own, a number would pass as another country's.
  const isValid =
    /^[\d ]+$/.test(number) && isValidPhoneNumber(number, countryCode as CountryCode | undefined)
  return isValid || getI18n().t('personal.invalidMobilePhoneNumber')
}
