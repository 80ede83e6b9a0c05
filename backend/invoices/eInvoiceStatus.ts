import type { EInvoiceStatus } from '@/types/eInvoice'
import type { State } from '../server/state'
import type { Invoice } from './invoice'
import { ledgerIn } from './ledger'

export const nextEInvoiceId = (state: State) =>
  5001 + ledgerIn(state).filter(({ eInvoice }) => eInvoice).length

export const canBeSent = ({ eInvoice }: Invoice) => !eInvoice || eInvoice.status === 'FAILED'

/**
 * A list row can have several e-invoices, but shows only the status with the highest number. Otherwise, a success could
 * hide an e-invoice that has failed or isn't finished.
 */
const urgency = { SUCCESS: 0, FAILED: 1, UNKNOWN: 2, WORK_IN_PROGRESS: 2 }

/**
 * Returns the e-invoice status that a list row shows for all its invoices. This is the most urgent status. `canSend` is
 * true as long as one of the invoices can be sent.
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
