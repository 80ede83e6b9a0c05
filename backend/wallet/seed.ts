import type { CreditEntry } from '@/types/credits'
import { demoAccount } from '../people/records'
import type { State } from '../server/state'

/** By the account's case. */
const credits: Record<string, CreditEntry[]> = {
  client: [{ name: 'Pemix', value: 400, currencyCode: 'RON' }],
}

export const seededCredits = (state: State) =>
  Object.entries(credits).flatMap(([word, entries]) =>
    entries.map((entry) => ({ personId: demoAccount(state, word).id, ...entry })),
  )
