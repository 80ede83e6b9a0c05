import type { AuditEntry } from '@/types/audit'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import { issue } from './ledger'
import { platform, specialistParty } from './parties'

/** A pack that a specialist has ordered in the platform's store. Its price is in RON. */
export interface Purchase {
  /** The id of the order. */
  id: string
  specialistId: number
  product: string
  description?: string
  price: number
  status: 'UNPAID' | 'PAID' | 'FAILED'
  date: number
  audit: AuditEntry[]
}

export const purchasesIn = remember((): Purchase[] => [])

type News = Omit<Purchase, 'date' | 'audit'> & { date?: number; comment?: string; paidWith?: string }

/**
 * Call this whenever the order's status changes. The new status is added to the history, and "PAID" issues the invoice.
 */
export function recordPurchase(state: State, { date = Date.now(), comment, paidWith, ...news }: News): void {
  const { id, specialistId, product, description, price, status } = news
  let purchase = purchasesIn(state).find((one) => one.id === id)
  if (purchase?.status === status) return
  if (!purchase) purchasesIn(state).push((purchase = { ...news, date, audit: [] }))
  purchase.status = status

  if (status === 'PAID') {
    const lines = [{ text: description ? `${product}: ${description}` : product, amount: price }]
    const parties = { issuer: platform, recipient: specialistParty(state, specialistId) }
    const invoice = issue(state, {
      kind: 'q2s',
      about: id,
      ...parties,
      lines,
      currency: 'RON',
      paidWith,
      date,
    })
    comment ??= `Invoice ${invoice.number}`
  }
  const partnerName = status === 'UNPAID' ? nameOf(personById(state, specialistId)) : 'Orvia'
  purchase.audit.push({ partnerName, date, status, comment })
}
