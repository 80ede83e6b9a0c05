/*
 * Holds the checks for the store's limits and products, and turns the edited store into the form
 * that is sent. `productFault` returns the first fault it finds, or undefined for a valid product.
 */
import { getI18n } from '@/core/sharedInstances'
import type { SelectOption } from '@/types/catalogOption'
import type { SentStore, StoreTab } from '@/types/practice'

export type StoreProduct = StoreTab['products'][number]
export type TypeName = StoreTab['typeTranslations'][number]['translations'][number]

export const productTranslationLength = 30

/**
 * Accepts "0" and "1.5", but not an empty text, "-1" or "null".
 */
export const isLimit = (value: unknown) => /^\d+(\.\d+)?$/.test(String(value))

/** Returns an error message if the product is invalid. `names` contains the names of all currencies. */
export function productFault(
  { price, currency: stored, currencyCode }: StoreProduct,
  currencies: StoreTab['currencies'],
  names: SelectOption[] = [],
): string | undefined {
  const { t } = getI18n()
  const code = currencyCode || stored?.code
  // The product's own currency comes last, so its minimum still applies if the list lacks that
  // currency. Without a minimum, the limit is 0.
  const minPrice = [...currencies, stored].find((one) => one?.code === code && one?.minValue)?.minValue ?? 0
  // A price equal to the minimum passes.
  if (Number(price) < minPrice) {
    const name = names.find(({ value }) => value === code)?.label ?? ''
    return `${t('appCalendar.minimumPriceIs')} ${minPrice} ${name}`.trim()
  }
  if (!currencyCode) return t('provider.specialistProfile.emptyCurrency')
}

/**
 * Sends the currency as its code and leaves out the translation and the stored currency object.
 */
export const sentStore = (store: StoreTab): SentStore => ({
  messageLimit: store.messageLimit,
  newClientMessageLimit: store.newClientMessageLimit,
  typeTranslations: store.typeTranslations,
  products: store.products.map(({ currencyCode, price, status, product }) => ({
    currency: currencyCode,
    price,
    status,
    product,
  })),
})
