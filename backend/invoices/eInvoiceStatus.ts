import type { EInvoiceStatus } from '@/types/eInvoice'
import type { State } from '../server/state'
import type { Invoice } from './invoice'
import { ledgerIn } from './ledger'

export const nextEInvoiceId = (state: State) =>
  5001 + ledgerIn(state).filter(({ eInvoice }) => eInvoice).length

export const canBeSent = ({ eInvoice }: Invoice) => !eInvoice || eInvoice.status === 'FAILED'

/** A row has one status for all its invoices: that of the one sent last. It can send while any is left to send. */
export function eInvoiceStatusOf(...candidates: (Invoice | undefined)[]): EInvoiceStatus | undefined {
  const invoices = candidates.filter((invoice) => !!invoice)
  if (!invoices.length) return
  const sent = invoices.flatMap(({ eInvoice }) => eInvoice ?? [])
  const latest = sent.sort((one, other) => one.id - other.id).at(-1)
  return {
    type: latest?.status ?? 'NOT_SENT',
    eFacturaId: latest?.id,
    canSend: invoices.some(canBeSent),
    canDownload: latest?.status === 'SUCCESS',
    canRefresh: !!latest && latest.status !== 'SUCCESS',
  }
}
