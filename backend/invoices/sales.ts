import type { AuditEntry } from '@/types/audit'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import type { Payment } from './appointmentInvoices'
import { issue } from './ledger'
import { platform, specialistParty } from './parties'

/** Something other than a meeting that a client has paid for. */
export interface Sale {
  /** The order's. */
  id: string
  clientId: number
  /** Without one the platform has sold it. */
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

/** Lists and invoices it, once. */
export function recordSale(state: State, { orderedAt, ...sale }: NewSale, payment: Payment): void {
  if (salesIn(state).some(({ id }) => id === sale.id)) return
  const { client, paidWith, throughPlatform, date = Date.now() } = payment
  const specialist = sale.specialistId ? specialistParty(state, sale.specialistId) : undefined
  const common = { about: sale.id, currency: sale.currency, paidWith, date }

  const { number } = issue(state, {
    ...common,
    kind: specialist ? 's2c' : 'q2c',
    issuer: specialist ?? platform,
    recipient: client,
    lines: [{ text: sale.product, amount: sale.price }],
  })
  if (specialist && throughPlatform) {
    const lines = [{ text: `Settled through Orvia: ${sale.product}`, amount: throughPlatform }]
    issue(state, { ...common, lines, kind: 's2q', issuer: specialist, recipient: platform })
  }

  const audit = [
    { partnerName: nameOf(personById(state, sale.clientId)), date: orderedAt, status: 'ORDERED' },
    { partnerName: 'Orvia', date, status: 'PAID', comment: `Invoice ${number}` },
  ]
  salesIn(state).push({ ...sale, date, audit })
}
