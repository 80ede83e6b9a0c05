import type { AuditEntry } from '@/types/audit'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import { issue } from './ledger'
import { platform } from './parties'
import { invoiceSold, type Payment } from './sold'

/** A written conversation or a voucher that a client has paid for. */
export interface Sale {
  /** The id of the order. */
  id: string
  clientId: number
  /** Missing if the platform is the seller. */
  specialistId?: number
  product: string
  productType: 'PAID_CHAT' | 'VOUCHER'
  price: number
  currency: string
  date: number
  audit: AuditEntry[]
}

export const salesIn = remember((): Sale[] => [])

type NewSale = Omit<Sale, 'date' | 'audit'> & { orderedAt: number }

/** Stores a sale and issues its invoices. A second call for the same sale changes nothing. */
export function recordSale(state: State, { orderedAt, ...sale }: NewSale, payment: Payment): void {
  if (salesIn(state).some(({ id }) => id === sale.id)) return
  const { id: about, specialistId, product: text, price, currency } = sale
  const { client: recipient, paidWith, date = Date.now() } = payment
  const common = { about, currency, date }
  const invoices = specialistId
    ? invoiceSold(state, { ...common, specialistId, text, price }, payment)
    : [
        issue(state, {
          ...common,
          kind: 'q2c',
          issuer: platform,
          recipient,
          paidWith,
          lines: [{ text, amount: price }],
        }),
      ]

  const audit = [
    { partnerName: nameOf(personById(state, sale.clientId)), date: orderedAt, status: 'ORDERED' },
    {
      partnerName: 'Orvia',
      date,
      status: 'PAID',
      comment: `Invoice ${invoices.map(({ number }) => number).join(', ')}`,
    },
  ]
  salesIn(state).push({ ...sale, date, audit })
}
