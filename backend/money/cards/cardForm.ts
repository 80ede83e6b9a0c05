/*
 * Serves the card script and answers its confirmation calls. The number typed picks an entry of
 * `testCards`, whose effect completes the order, leaves it waiting, declines it or breaks the
 * call.
 */
import { scriptReply } from '../../files/replies'
import { textFor } from '../../server/localeText'
import { routes } from '../../server/routes'
import { failures } from '../order'
import { awaitMoney, completeOrder, ordersIn } from '../orders'
import script from './cardScript.js?raw'

/** Stands in for the card provider "STR", whose script adds its input fields to the app's own page. */
export const cardFormRoutes = routes()

/**
 * Numbers are compared as text, so the spaces count.
 */
export const testCards = [
  { number: '4242 4242 4242 4242', effect: 'pay', what: 'Succeeds' },
  { number: '4000 0000 0000 0002', effect: 'decline', what: 'Is declined, as every other number' },
  { number: '4000 0000 0000 0077', effect: 'wait', what: 'Stays "processing"' },
  { number: '4000 0000 0000 0119', effect: 'break', what: 'Makes the call reject' },
] as const

cardFormRoutes.get('/_local/card/v3', () => scriptReply(script))

cardFormRoutes.post('/_local/card/confirm', async (c) => {
  const { clientSecret, number } = await c.req.json()
  const order = ordersIn(c).find(
    ({ secret, provider, payment }) => secret === clientSecret && provider === 'STR' && payment === 'Card',
  )
  if (!order) return c.json({ error: { message: 'There is no such payment.' } })

  const { effect } = testCards.find((card) => card.number === number) ?? {}
  // Answers before the order is touched, so it can still be paid with another attempt.
  if (effect === 'break') return c.body(null, 503)
  // Confirming an order again once it is no longer open changes nothing.
  if (order.status === 'open') {
    if (effect === 'pay') completeOrder(c, order)
    else if (effect === 'wait') awaitMoney(c, order)
    // After a declined card, the order stays open, so that the buyer can try another card.
    else order.failure = failures.declined
  }
  // The reply follows the order's status, not the card: a completed order reports success even if
  // a declined number is sent later.
  if (order.status === 'completed') return c.json({ paymentIntent: { status: 'succeeded' } })
  if (order.status === 'pending') return c.json({ paymentIntent: { status: 'processing' } })
  return c.json({ error: { message: textFor(c)(order.failure ?? failures.declined) } })
})
