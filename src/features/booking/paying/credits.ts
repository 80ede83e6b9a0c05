import { roundToCents } from '@/core/formats/money'
import type { CreditEntry } from '@/types/credits'

/** By the credit's name. */
export type Amounts = Record<string, number>

export const sumOf = (amounts: Amounts) =>
  roundToCents(Object.values(amounts).reduce((sum, one) => sum + one, 0))

/** What a typed amount counts as: never below 0, nor above the balance, the credit's limit or the price. */
export function capped(typed: unknown, { value, buyLimit }: CreditEntry, price: number): number {
  const amount = parseFloat(String(typed)) || 0
  return roundToCents(Math.max(0, Math.min(amount, value, buyLimit || Infinity, price)))
}

/** The amounts that are spent. Where the price has sunk below their sum, the later credits give way. */
export function fitted(amounts: Amounts, credits: CreditEntry[], price: number): Amounts {
  const spent: Amounts = {}
  for (const credit of credits)
    spent[credit.name] = capped(amounts[credit.name], credit, price - sumOf(spent))
  return spent
}
