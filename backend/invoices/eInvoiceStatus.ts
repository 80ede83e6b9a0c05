import type { EInvoiceStatus } from '@/types/eInvoice'
import type { State } from '../server/state'
import type { Invoice } from './invoice'
import { ledgerIn } from './ledger'

export const nextEInvoiceId = (state: State) =>
  5001 + ledgerIn(state).filter(({ eInvoice }) => eInvoice).length

export const canBeSent = ({ eInvoice }: Invoice) => !eInvoice || eInvoice.status === 'FAILED'

/** What is under way must be refreshed, and what has failed must be seen. */
const urgency = { SUCCESS: 0, FAILED: 1, UNKNOWN: 2, WORK_IN_PROGRESS: 2 }

/**
 * A row has one status for all its invoices: the most urgent one, and among equals that of the one sent last.
 * It can send while any is left to send.
 */
export function eInvoiceStatusOf(...candidates: (Invoice | undefined)[]): EInvoiceStatus | undefined {
  const invoices = candidates.filter((invoice) => !!invoice)
  if (!invoices.length) return
  const sent = invoices.flatMap(({ eInvoice }) => eInvoice ?? [])
  const shown = sent
    .sort((one, other) => urgency[one.status] - urgency[other.status] || one.id - other.id)
    .at(-1)
  return {
    type: shown?.status ?? 'NOT_SENT',
    eFacturaId: shown?.id,
    canSend: invoices.some(canBeSent),
    canDownload: shown?.status === 'SUCCESS',
    canRefresh: !!shown && shown.status !== 'SUCCESS',
  }
}
