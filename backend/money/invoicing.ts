import { roundToCents } from '@/core/formats/money'
import { isClosed, type Meeting } from '../appointments/meeting'
import { invoiceAppointment } from '../invoices/appointmentInvoices'
import { clientParty } from '../invoices/parties'
import { recordSale } from '../invoices/sales'
import type { State } from '../server/state'
import { amountDue, type Order } from './order'

const paymentNames = { Card: 'Card', Cash: 'Cash', DirectTransfer: 'Bank transfer', Full: 'A third party' }

function paymentOf(state: State, order: Order) {
  const { buyerId, billedTo, billingMethod, payment, price } = order
  const due = amountDue(order)
  const ways = [due < price && 'Credit', due > 0 && (order.externalMethod ?? paymentNames[payment])]
  const isByCompany = billingMethod === 'LGL' || payment === 'Full'
  return {
    client: clientParty(state, buyerId, billedTo),
    paidWith: ways.filter(Boolean).join(', '),
    throughPlatform: isByCompany ? price : roundToCents(price - due),
  }
}

/** Enters a client's completed order into the ledger, once. Cash has been paid when the session is closed. */
export function invoiceOrder(state: State, order: Order, meeting?: Meeting): void {
  const { id, item, buyerId, title, price, currency, createdAt } = order
  if (meeting) {
    const awaitsCash = order.payment === 'Cash' && amountDue(order) > 0 && !isClosed(meeting)
    if (!awaitsCash) invoiceAppointment(state, meeting, paymentOf(state, order))
  } else if (item.kind === 'PAID_CHAT' || item.kind === 'VOUCHER') {
    const specialistId = item.kind === 'PAID_CHAT' ? item.specialistId : undefined
    const sale = { id, clientId: buyerId, specialistId, product: title, price, currency }
    recordSale(state, { ...sale, productType: item.kind, orderedAt: createdAt }, paymentOf(state, order))
  }
}
