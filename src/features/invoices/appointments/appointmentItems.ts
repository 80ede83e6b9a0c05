/*
 * Builds the menu of one invoice row, with one function for clients and one for specialists. Each
 * entry starts with its condition, followed by label key, icon and action, and `offered` makes the
 * menu items from them. Documents are opened through `documentsOf(row)`, while other actions go to
 * the callbacks in `does`, so nothing here changes a row.
 */
import type { AppointmentInvoiceRow as Row } from '@/types/invoiceRows'
import { documentsOf, offered, type MenuItem } from '../lists/menuItems'

const file = 'fi-rr-file-download'
const reviewable = ['CLOSED', 'AUTO CLOSED', 'FORCE CLOSED', 'REFUNDED', 'PAID']

export function clientItems(
  row: Row,
  does: Record<'askMoneyBack' | 'renewCode' | 'review', (row: Row) => unknown>,
): MenuItem[] {
  const { isFree, status } = row
  const open = documentsOf(row)
  const awaitsCode = row.offlineAppID && ['READY', 'FINISHED'].includes(status)
  return offered([
    [!isFree && row.q2CInvoiceID, 'analytics.pemixInvoice', file, open('platformToClient')],
    [!isFree && row.p2CInvoiceID, 'analytics.specialistInvoice', file, open('specialistToClient')],
    [!isFree && status === 'REFUNDED', 'analytics.specialistReverseInvoice', file, open('reverse')],
    [row.canGetMoneyBack, 'analytics.getMoneyBack', 'fi-rr-money-bill-wave', () => does.askMoneyBack(row)],
    [awaitsCode, 'analytics.regenerateOfflineToken', 'fi-rr-refresh', () => does.renewCode(row)],
    [reviewable.includes(status), 'generic.review', 'fi-rr-star', () => does.review(row)],
  ])
}

export function specialistItems(
  row: Row,
  eInvoiceItems: MenuItem[],
  does: Record<'edit' | 'reverse', (row: Row) => unknown>,
): MenuItem[] {
  // A free appointment has no menu at all, not even the e-invoice items that were passed in.
  if (row.isFree) return []
  const open = documentsOf(row)
  // Any type other than "invoice", even a missing one, counts as a reversal and gets the reverse
  // document.
  const isInvoice = row.invoiceType === 'invoice'
  const isManual = row.sessionTypeCode === 'Instant_Offline'
  // Manual invoices count as office visits, too. Once closed, they offer both refund and receipt,
  // while a closed "Offline" row offers only the receipt.
  const wasAtOffice = isManual || row.sessionTypeCode === 'Offline'
  const isClosed = row.status === 'CLOSED'
  // A row without an e-invoice status can't be edited, because undefined isn't "NOT_SENT".
  const isEditable = row.status !== 'REFUNDED' && row.eFacturaStatus?.type === 'NOT_SENT'
  // `offered` is called twice to keep the e-invoice items between the invoice itself and the
  // remaining entries.
  return [
    ...offered([
      [isInvoice && row.p2CInvoiceID, 'analytics.invoiceTypeLabel', file, open('specialistToClient')],
      [!isInvoice, 'analytics.reverseInvoice', file, open('reverse')],
    ]),
    ...eInvoiceItems,
    ...offered([
      [row.s2qInvoiceId, 'appointments.s2qInvoice', file, open('specialistToPlatform')],
      [isManual && isEditable, 'invoices.editInvoice', 'fi-rr-file-edit', () => does.edit(row)],
      [isManual && isClosed, 'analytics.refund', 'fi-rr-hand-holding-usd', () => does.reverse(row)],
      [wasAtOffice && isClosed, 'invoices.downloadReceipt', file, open('receipt')],
    ]),
  ]
}
