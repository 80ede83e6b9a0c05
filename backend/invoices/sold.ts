import { roundToCents } from '@/core/formats/money'
import type { State } from '../server/state'
import type { Invoice, InvoiceKind, Party } from './invoice'
import { issue } from './ledger'
import { platform, specialistParty } from './parties'

export interface Payment {
  /** The client, as returned by `clientParty`. */
  client: Party
  /** Such as "Card" or "Cash". */
  paidWith: string
  /** The part of the price that the client paid with credit. */
  credit?: number
  date?: number
}

interface Sold {
  /** The id of the appointment or the sale. */
  about: string
  specialistId: number
  text: string
  price: number
  currency: string
}

/**
 * Issues the invoices for something that a specialist has sold. If the client paid a part with credit, the platform
 * invoices the client for this part, and the specialist invoices the platform.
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
