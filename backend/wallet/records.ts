import { roundToCents } from '@/core/formats/money'
import type { CreditEntry } from '@/types/credits'
import { remember, type State } from '../server/state'
import { seededCards, seededCredits } from './seed'

/** A person's balance of one kind of credit. */
export interface Credit extends CreditEntry {
  personId: number
}

const creditsIn = remember(seededCredits)

/** The masked number of each person's saved card, by the person's id. */
export const savedCardsIn = remember(seededCards)

export const creditsOf = (state: State, personId: number) =>
  creditsIn(state).filter((credit) => credit.personId === personId)

/** The person's balance of "Pemix", the credit that the platform itself issues. */
export const balanceOf = (state: State, personId: number) =>
  creditsOf(state, personId).find(({ name }) => name === 'Pemix')?.value ?? 0

/** Adds `entry.value` to the person's credit called `entry.name`. A negative value spends credit. */
export function addCredit(state: State, personId: number, entry: CreditEntry): void {
  const credit = creditsOf(state, personId).find(({ name }) => name === entry.name)
  if (credit) credit.value = roundToCents(credit.value + entry.value)
  else creditsIn(state).push({ personId, currencyCode: 'RON', ...entry })
}
