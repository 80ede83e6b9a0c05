import { roundToCents } from '@/core/formats/money'
import type { State } from '../server/state'
import type { Invoice, InvoiceKind, Party } from './invoice'
import { issue } from './ledger'
import { platform, specialistParty } from './parties'

export interface Payment {
  /** See `clientParty`. */
  client: Party
  /** Such as "Card" or "Cash". */
  paidWith: string
  /** What of the price credit has paid. The platform keeps the wallets, so it owes the specialist this part. */
  credit?: number
  date?: number
}

interface Sold {
  /** The appointment's id, or the sale's. */
  about: string
  specialistId: number
  text: string
  price: number
  currency: string
}

/**
 * What the client gets adds up to the price, and so does what the specialist issues. Nothing is invoiced
 * over nothing.
 */
export function invoiceSold(state: State, sold: Sold, { client, paidWith, credit = 0, date }: Payment) {
  const { about, specialistId, text, price, currency } = sold
  const specialist = specialistParty(state, specialistId)
  const shares: [InvoiceKind, issuer: Party, recipient: Party, amount: number, paidWith: string][] = [
    ['s2c', specialist, client, roundToCents(price - credit), paidWith],
    ['q2c', platform, client, credit, 'Credit'],
    ['s2q', specialist, platform, credit, 'Credit'],
  ]
  return shares
    .filter(([, , , amount]) => amount)
    .map(([kind, issuer, recipient, amount, paidWith]): Invoice => {
      const lines = [{ text, amount }]
      return issue(state, { kind, about, issuer, recipient, lines, currency, paidWith, date })
    })
}
