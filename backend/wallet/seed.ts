import type { CreditEntry } from '@/types/credits'
import { demoAccount } from '../people/records'
import type { State } from '../server/state'

/** By the account's case. */
const credits: Record<string, CreditEntry[]> = {
  client: [{ name: 'Pemix', value: 400, currencyCode: 'RON' }],
  'two-credits': [
    { name: 'Pemix', value: 150, currencyCode: 'RON' },
    { name: 'Norvela', value: 250, buyLimit: 100, currencyCode: 'RON' },
  ],
}

export const seededCards = (state: State) => new Map([[demoAccount(state, 'saved-card').id, '5****4444']])

export const seededCredits = (state: State) =>
  Object.entries(credits).flatMap(([word, entries]) =>
    entries.map((entry) => ({ personId: demoAccount(state, word).id, ...entry })),
  )
