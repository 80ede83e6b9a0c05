import { nationalNumber, phoneNumberValidation } from '@/features/phoneValidation'
import type { ExtraSignupField, PartnerCompany } from '@/types/partnerCompany'

/** The typed values of a partner's fields. Numbers are strings, too, so that they keep their leading zeros. */
export type FieldValues = Partial<Record<ExtraSignupField['code'], string>>

export const shownFields = ({ extraSignupFields = [] }: PartnerCompany) =>
  extraSignupFields.filter(({ hidden }) => !hidden)

/**
 * Returns the values to send: typed and hidden ones, without empty values. Typed phone numbers lose their spaces, dashes
 * and the country's own code.
 */
export function filledFields({ extraSignupFields = [] }: PartnerCompany, typed: FieldValues): FieldValues {
  const country = extraSignupFields.find(({ code }) => code === 'countryCode')?.value
  const values = extraSignupFields.map(({ code, type, hidden, value }) => {
    const text = (hidden ? value : typed[code])?.trim()
    return [code, text && type === 'tel' && !hidden ? nationalNumber(text, country) || text : text]
  })
  return Object.fromEntries(values.filter(([, value]) => value))
}

/** Returns true if the field's value is valid, or else the error message. */
export function checkField({ code, type }: ExtraSignupField, filled: FieldValues): true | string {
  const value = filled[code]
  return type === 'tel' && value ? phoneNumberValidation(value, filled.countryCode ?? '') : true
}

export function isComplete(partner: PartnerCompany, typed: FieldValues): boolean {
  const filled = filledFields(partner, typed)
  return (partner.extraSignupFields ?? []).every(
    (field) => (!field.required || filled[field.code]) && checkField(field, filled) === true,
  )
}
