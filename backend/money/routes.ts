/*
 * Lets the app place an order, start its payment and ask for the result, normally in that
 * sequence. Placing returns just the id, which the app sends back in the later calls. Those look
 * the order up through `orderFor` with the signed-in user's id, so an order is found only for its
 * own buyer. The payment steps themselves are left to `beginPayment`.
 */
import type { OrderSummary } from '@/types/booking'
import type { PaymentOrderDetails } from '@/types/paymentOrder'
import { findSpecialist } from '../people/records'
import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, routes } from '../server/routes'
import { beginPayment } from './beginPayment'
import { amountDue, failures, stillProcessing, type Order } from './order'
import { orderFromForm } from './orderForm'
import { orderFor } from './orders'
import { paidChatTitle } from './paidChats'

export const orderRoutes = routes()

orderRoutes.post('/rest/bookings', signedIn, async (c) =>
  c.json({ obj: orderFromForm(c, c.var.user, await c.req.formData()).id }),
)

/** Starts the payment of an order, and redirects the browser to the next page of the payment. */
orderRoutes.get('/rest/bookings', signedIn, (c) => {
  const order = orderFor(c, c.req.query('orderID'), c.var.user.id)
  // The app's page for card payments sends `withoutRedirect`, to get the order's details instead of a redirect.
  return c.req.query('withoutRedirect')
    ? c.json({ obj: detailsOf(order) })
    : c.redirect(beginPayment(c, order))
})

/**
 * Gives the card page what it needs, and refuses orders paid in another way or through another
 * provider. The price here is what remains after credits, so 100 with 30 of credit gives 70. Packs
 * and paid chats get an empty `productId`.
 */
function detailsOf(order: Order): PaymentOrderDetails {
  const { item, currency, secret, provider, payment } = order
  if (provider !== 'STR' || payment !== 'Card') {
    throw new Refusal({ errorMessage: 'This order isn’t paid on the card page' })
  }
  return {
    productType: item.kind,
    productId: item.kind === 'APPOINTMENT' ? item.meetingId : item.kind === 'VOUCHER' ? item.code : '',
    productCurrency: currency,
    productPrice: amountDue(order),
    paymentProviderOrderId: secret,
    paymentProviderPublicKey: 'pk_local',
  }
}

// Meetings and store purchases have separate addresses, but the answer depends only on the order's
// status.
for (const path of ['appointment/info/verifyBookingOrder', 'specialist/store/verifyStoreOrder']) {
  orderRoutes.get(`/rest/v2/${path}/:orderId`, signedIn, (c) => {
    // The default covers an order without a recorded failure, such as one still open because the
    // buyer left the payment. Failed, replaced and refunded orders give their own reason.
    const { status, failure = failures.unfinished } = orderFor(c, c.req.param('orderId'), c.var.user.id)
    if (status === 'completed') return c.json(true)
    if (status === 'pending') throw stillProcessing()
    // Uses the same error code as `stillProcessing`, which differs by its `translationKey` and
    // message.
    throw new Refusal({ errorCode: -877, errorMessage: textFor(c)(failure) })
  })
}

orderRoutes.get('/rest/v2/store/order/:orderId/product/details', signedIn, (c) => {
  const { item, price, currency } = orderFor(c, c.req.param('orderId'), c.var.user.id)
  if (item.kind !== 'PAID_CHAT') throw new Refusal({ errorMessage: 'This order isn’t for a paid chat' })
  const profileId = findSpecialist(c, 'id', item.specialistId)?.practice.profileID
  // Rebuilt from the days, because the order's own title is in English only.
  const title = textFor(c)(paidChatTitle(item.days))
  // Here `value` is the full price, with credits not subtracted, unlike `productPrice` in
  // `detailsOf`.
  return c.json<OrderSummary>({ productType: item.product, profileId, title, currency, value: price })
})
