import { phoneNumberValidation } from '@/features/phoneValidation'
import type { ExtraSignupField, PartnerCompany } from '@/types/partnerCompany'

/** What is typed into a partner's fields. Texts, also where a field takes digits: leading zeros count. */
export type FieldValues = Partial<Record<ExtraSignupField['code'], string>>

export const shownFields = ({ extraSignupFields = [] }: PartnerCompany) =>
  extraSignupFields.filter(({ hidden }) => !hidden)

/** What is sent: the typed values and the hidden ones, without the empty; of a phone number, the digits. */
export function filledFields({ extraSignupFields = [] }: PartnerCompany, typed: FieldValues): FieldValues {
  const values = extraSignupFields.map(({ code, type, hidden, value }) => {
    const text = (hidden ? value : typed[code])?.trim()
    return [code, type === 'tel' && !hidden ? text?.replaceAll(' ', '') : text]
  })
  return Object.fromEntries(values.filter(([, value]) => value))
}

/** True, or what is wrong with the field's value. */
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
