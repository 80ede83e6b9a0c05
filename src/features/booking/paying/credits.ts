import { roundToCents } from '@/core/formats/money'
import type { CreditEntry } from '@/types/credits'

/** How much credit is used from each source. The keys are the sources, such as "Pemix" for the platform itself. */
export type Amounts = Record<string, number>

export const sumOf = (amounts: Amounts) =>
  roundToCents(Object.values(amounts).reduce((sum, one) => sum + one, 0))

/** Limits a typed amount: it can't be negative, nor above the balance, the credit's limit or the price. */
export function capped(typed: unknown, { value, buyLimit }: CreditEntry, price: number): number {
  const amount = parseFloat(String(typed)) || 0
  return roundToCents(Math.max(0, Math.min(amount, value, buyLimit || Infinity, price)))
}

/** Reduces the amounts if their sum is above the price. Example: for a price of 100, 80 and 50 become 80 and 20. */
export function fitted(amounts: Amounts, credits: CreditEntry[], price: number): Amounts {
  const spent: Amounts = {}
  for (const credit of credits)
    spent[credit.name] = capped(amounts[credit.name], credit, price - sumOf(spent))
  return spent
}
