import type { EInvoiceAuthStatus } from '@/types/eInvoice'
import { remember, type State } from '../server/state'
import { day } from '../server/time'

const lifetime = 90 * day

/** The time until which Orvia may send a specialist's e-invoices. The keys are the specialists' ids. */
export const expiriesIn = remember(() => new Map<number, number>())

/**
 * Specialists can let their accountant set up e-invoicing through a link. The map's keys are the specialists' ids, and
 * its values the ids in the links.
 */
export const accountantLinksIn = remember(() => new Map<number, string>())

export const authorise = (state: State, specialistId: number) =>
  expiriesIn(state).set(specialistId, Date.now() + lifetime)

export function authStatusOf(state: State, specialistId: number): EInvoiceAuthStatus {
  const expirationDate = expiriesIn(state).get(specialistId)
  if (!expirationDate) return { status: 'NOT_AUTHORIZED' }
  return { status: expirationDate > Date.now() ? 'AUTHORIZED' : 'EXPIRED', expirationDate }
}
