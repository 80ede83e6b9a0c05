import { config } from '@/core/config'
import { settings } from '@/core/settings'
import type { Phone } from '@/types/phone'

export const ROMANIA = 'Romania (+40)'
export const SHORTEST_NUMBER = 8
export const LONGEST_NUMBER = 13

/** Returns the translation key of an error if this can't be a phone number. An empty number is no error. */
export function numberFault(number?: string | null, longest = Infinity): string | undefined {
  if (!number) return undefined
  if (number.length < SHORTEST_NUMBER || number.length > longest) {
    return 'customer.clientProfile.validations.phoneNumber.lengthRule'
  }
  return /^\d+$/.test(number) ? undefined : 'customer.clientProfile.validations.phoneNumber.numericRule'
}

/** True for a valid number with its country code, and also if there is no number. */
export const canPhoneBeSaved = ({ phoneCountryCode, phoneNumber }: Phone, longest = LONGEST_NUMBER) =>
  !phoneNumber || (!!phoneCountryCode && !numberFault(phoneNumber, longest))

/**
 * Removes spaces, dashes and the like, which pasted and autofilled numbers may contain, and the country's own code.
 * Letters and a "+" stay, so that the number is refused. Example of a `country`: "Romania (+40)".
 */
export function nationalNumber(typed: string, country?: string | null): string {
  const dialCode = country?.replace(/\D/g, '')
  const number = typed.replace(/[^\p{L}\p{N}+]/gu, '')
  return dialCode ? number.replace(RegExp(`^(\\+|00)${dialCode}`), '') : number
}

/**
 * Testers can't receive an SMS. So outside production, the settings may name one person who doesn't need to verify the
 * number.
 */
export function isTestIdentity(
  ...identity: [firstName: string | undefined, lastName: string | undefined, number?: string]
): boolean {
  const { testIdentity } = settings
  if (config.APP_ENV === 'production' || testIdentity.length !== 3) return false
  return identity.every((part, place) => part === testIdentity[place])
}
