/*
 * Turns orders into invoices and purchase records. An order with a meeting goes to the appointment
 * invoices, a paid chat or voucher is recorded as a sale, and a pack is listed as the specialist's
 * own purchase. Meetings and sales share one description of the payment, which says who is billed,
 * how it was paid and how much of it was credit.
 */
import { roundToCents } from '@/core/formats/money'
import type { PaymentTypeCode } from '@/types/booking'
import { isClosed, type Meeting } from '../appointments/meeting'
import { invoiceAppointment } from '../invoices/appointmentInvoices'
import { clientParty } from '../invoices/parties'
import { recordPurchase } from '../invoices/purchases'
import { recordSale } from '../invoices/sales'
import type { Payment } from '../invoices/sold'
import type { State } from '../server/state'
import { amountDue, isPack, isUnpaid, type Order } from './order'

const paymentNames: Record<PaymentTypeCode, string> = {
  Card: 'Card',
  Cash: 'Cash',
  DirectTransfer: 'Bank transfer',
  Full: 'A third party',
}

function paymentOf(state: State, order: Order): Payment {
  const { buyerId, billedTo, payment, externalMethod, price } = order
  // The credit is whatever the buyer doesn't have to pay: a price of 320 with 20 due gives 300.
  return {
    client: clientParty(state, buyerId, billedTo),
    paidWith: externalMethod ?? paymentNames[payment],
    credit: roundToCents(price - amountDue(order)),
  }
}

/**
 * Creates the invoice for a completed order, unless it exists already. An appointment that is paid in cash is only
 * invoiced once it has taken place.
 */
export function invoiceOrder(state: State, order: Order, meeting?: Meeting): void {
  const { id, item, buyerId, title, price, currency, createdAt } = order
  if (meeting) {
    // Cash that is covered entirely by credit has nothing left to wait for and is invoiced at
    // once. Otherwise this function has to be called again after the meeting is closed.
    const awaitsCash = order.payment === 'Cash' && amountDue(order) > 0 && !isClosed(meeting)
    if (!awaitsCash) invoiceAppointment(state, meeting, paymentOf(state, order))
  } else if (item.kind === 'PAID_CHAT' || item.kind === 'VOUCHER') {
    const specialistId = item.kind === 'PAID_CHAT' ? item.specialistId : undefined
    const sale = { id, clientId: buyerId, specialistId, product: title, price, currency }
    recordSale(state, { ...sale, productType: item.kind, orderedAt: createdAt }, paymentOf(state, order))
  } else {
    listPurchase(state, order)
  }
}

/** Lists a pack among the specialist's purchases as soon as it is ordered, even if its payment fails later. */
export function listPurchase(state: State, order: Order): void {
  const { id, item, buyerId: specialistId, title: product, price, failure } = order
  if (!isPack(item)) return
  // An order that is neither unpaid nor completed counts as failed.
  const status = isUnpaid(order) ? 'UNPAID' : order.status === 'completed' ? 'PAID' : 'FAILED'
  const due = amountDue(order)
  // With a price of 320, 20 due gives "Credit, Card", 320 due gives "Card" and nothing due gives
  // "Credit".
  const paidWith = [due < price && 'Credit', due > 0 && 'Card'].filter(Boolean).join(', ')
  const { description } = item
  recordPurchase(state, {
    id,
    specialistId,
    product,
    description,
    price,
    status,
    paidWith,
    comment: failure?.en,
  })
}
