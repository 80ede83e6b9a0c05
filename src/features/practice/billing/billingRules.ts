import { isInvoiceNumber } from '@/core/formats/invoiceNumber'
import type { BillingTab } from '@/types/practice'

export type BankAccount = NonNullable<BillingTab['bankAccounts']>[number]

export const isFilled = (value: unknown) => String(value ?? '').trim() !== ''

export const isComplete = ({ currency, iban, bankName }: BankAccount) =>
  [currency, iban, bankName].every(isFilled)

/** Returns the translation key of the first error in the bank accounts, if there is one. */
export function accountsFault(accounts: BankAccount[] = []): string | undefined {
  if (!accounts.length) return 'customer.clientProfile.alertMandatoryBankAccount'
  const currencies = new Set(accounts.map(({ currency }) => currency || ''))
  if (currencies.size < accounts.length) return 'provider.specialistProfile.onlyOneCurrencyAllowed'
  if (!accounts.every(isComplete)) return 'customer.clientProfile.alertMandatoryFieldsBankAccount'
}

// prettier-ignore
const required = [
  'company', 'taxID', 'registrationNo', 'vat', 'legalCountryID', 'state', 'city', 'address', 'zipCode', 'invoiceCode',
] as const

export const isEntityValid = (record: BillingTab) =>
  required.every((field) => isFilled(record[field])) &&
  isInvoiceNumber(record.invoiceNr) &&
  (!record.phoneNumber || isFilled(record.phoneCountryCode))

/** Returns the translation key of a warning if a phone number looks wrong. It can be saved nevertheless. */
export function phoneWarning(number?: string | null): string | undefined {
  if (!number) return
  if (![8, 9, 10, 13].includes(number.length))
    return 'customer.clientProfile.validations.phoneNumber.lengthRule'
  if (Number.isNaN(Number(number))) return 'customer.clientProfile.validations.phoneNumber.numericRule'
}

/** Returns the translation key of an error message if the last invoice number is invalid. */
export function invoiceNumberFault(last: string): string | undefined {
  if (!last) return 'provider.specialistProfile.alertInvoiceNoCantBeEmpty'
  if (!isInvoiceNumber(last)) return 'provider.specialistProfile.alertInvoiceNoMustContainOnlyNo'
}
