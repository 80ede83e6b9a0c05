/*
 * Holds the wallet's terms and the sample data that demo accounts begin with. The samples name
 * accounts by their `case`, and the two functions turn that into person ids for a given state. The
 * specialist's 120 is above `cashOutLimit`, so a cash-out can be tried.
 */
import type { CreditEntry } from '@/types/credits'
import { demoAccount } from '../people/records'
import type { State } from '../server/state'

/** Amounts are in RON, the fee is in percent. */
export const walletTerms = { cashOutFee: 7, cashOutLimit: 100, storeCreditLimit: 50, referralReward: 25 }

/** The sample credits of some demo accounts, by the account's `case`. */
const credits: Record<string, CreditEntry[]> = {
  client: [{ name: 'Pemix', value: 400, currencyCode: 'RON' }],
  specialist: [{ name: 'Pemix', value: 120, currencyCode: 'RON' }],
  'no-office': [{ name: 'Pemix', value: 55.5, currencyCode: 'RON' }],
  'two-credits': [
    { name: 'Pemix', value: 150, currencyCode: 'RON' },
    { name: 'Norvela', value: 250, buyLimit: 100, currencyCode: 'RON' },
  ],
}

export const seededCards = (state: State) =>
  new Map(['saved-card', 'specialist'].map((word) => [demoAccount(state, word).id, '5****4444']))

/**
 * Flattens the table to one entry per credit: `two-credits` yields two entries with the same
 * `personId`.
 */
export const seededCredits = (state: State) =>
  Object.entries(credits).flatMap(([word, entries]) =>
    entries.map((entry) => ({ personId: demoAccount(state, word).id, ...entry })),
  )
