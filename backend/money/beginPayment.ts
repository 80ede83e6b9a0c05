/*
 * Decides by the amount due and the way of payment whether an order goes to the card page, waits
 * for a transfer or is completed at once.
 */
import type { Call } from '../server/routes'
import { savedCardsIn } from '../wallet/records'
import { cardAddress, returnAddress } from './addresses'
import { amountDue, type Order } from './order'
import { awaitMoney, completeOrder } from './orders'

/** Starts the payment of an order, and returns the URL that the payment window opens next. */
export function beginPayment(c: Call, order: Order): string {
  const isDue = amountDue(order) > 0
  if (isDue && order.payment === 'Card') {
    // An order that is no longer open skips the card page, so it isn't paid twice.
    if (order.status !== 'open') return returnAddress(c, order)
    const { pf, pm } = c.req.query()
    order.keepsCard = pf === 'true'
    order.savedCard = order.keepsCard && pm === savedCardsIn(c).get(order.buyerId) ? pm : undefined
    return cardAddress(c, order)
  }
  if (isDue && order.payment === 'DirectTransfer') {
    awaitMoney(c, order)
    const directpay = order.status === 'pending' ? 'y' : undefined
    return returnAddress(c, order, { rediFrom: 'directtransfer', directpay })
  }
  // Cash orders and those with nothing due end here.
  completeOrder(c, order)
  return returnAddress(c, order, { offpay: isDue && order.payment === 'Cash' ? 'y' : undefined })
}
