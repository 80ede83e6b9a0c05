/*
 * Draws the orders on the developer page and lets a developer decide on payments that are pending.
 * Each button posts to the order's own address, and the route hands the decision to
 * `completeOrder` or `failOrder`, which also take care of credits, meetings and delivery. The
 * panel itself changes no order, and it also lists the card numbers for trying out card payments.
 */
import { html } from 'hono/html'
import { meetingsIn } from '../appointments/records'
import { fileReply } from '../files/replies'
import { fileFor } from '../files/store'
import { timeText } from '../files/wording'
import { button, type Panel } from '../local/panel'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { routes } from '../server/routes'
import type { State } from '../server/state'
import { testCards } from './cards/cardForm'
import { amountDue, failures, type Order } from './order'
import { completeOrder, failOrder, ordersIn } from './orders'

export const orderPanelRoutes = routes()

/**
 * Finds the order of any buyer, unlike `orderFor`, because the developer isn't the one who bought.
 */
const orderById = (state: State, id: string) => ordersIn(state).find((order) => order.id === id)

orderPanelRoutes.post('/_local/orders/:id', async (c) => {
  const { hasArrived } = await c.req.json()
  const order = orderById(c, c.req.param('id'))
  // An unknown id ends here as well. Once a decision has been carried out the order is no longer
  // pending, so pressing a button again just returns false.
  if (order?.status !== 'pending') return c.json(false)
  if (hasArrived) completeOrder(c, order)
  else failOrder(c, order, failures.refused)
  return c.json(true)
})

orderPanelRoutes.get('/_local/orders/:id/proof', (c) => {
  const order = orderById(c, c.req.param('id'))
  // Asks for the file in the buyer's name, since `orderFromForm` stores the proof for the buyer
  // alone.
  return order?.proofId ? fileReply(fileFor(c, order.proofId, order.buyerId)) : c.notFound()
})

function entry(state: State, order: Order) {
  const { id, item, title, price, currency, credits, payment, provider, status, proofId } = order
  // Vouchers and packs have no `specialistId`, so their entry names only the buyer.
  const people = [order.buyerId, ...('specialistId' in item ? [item.specialistId] : [])]
  // This is false for other items and undefined if no meeting matches. The template then leaves
  // the meeting out.
  const meeting = 'meetingId' in item && meetingsIn(state).find((one) => one.id === item.meetingId)
  const way = order.externalMethod ?? (payment === 'Card' ? `card (${provider})` : payment)
  // A price of 100 with 30 of credit reads "30 Pemix credit, 70 by card (MBP)".
  const shares = [
    ...credits.map(({ name, value }) => `${value} ${name} credit`),
    `${amountDue(order)} by ${way}`,
  ]
  const address = `/_local/orders/${id}`
  return html`<li>
    <code>${id}</code> <strong>${status}</strong><br />
    ${title}: ${people.map((person) => nameOf(personById(state, person))).join(' with ')}<br />
    <small>
      ${price} ${currency}: ${shares.join(', ')}
      ${meeting ? html`<br />${timeText(meeting.startDate)}, ${meeting.status}` : ''}
    </small>
    ${proofId ? html`<br /><a href="${address}/proof">Proof of the transfer</a>` : ''}
    ${
      status === 'pending'
        ? html`<br />${button('Confirm the payment', address, { hasArrived: true })}
            ${button('Refuse it', address, { hasArrived: false })}`
        : ''
    }
  </li>`
}

export const orderPanel: Panel = {
  title: 'Orders and payments',
  // Shows the newest order first. `map` creates a new array, so `reverse` leaves the stored list
  // in its own order, oldest first.
  draw: (state) =>
    html`<ul>
        ${ordersIn(state)
          .map((order) => entry(state, order))
          .reverse()}
        ${ordersIn(state).length ? '' : html`<li class="quiet">Nothing has been ordered yet.</li>`}
      </ul>
      <h3>Cards for the app’s card page, with any future date and any code</h3>
      <ul>
        ${testCards.map(({ number, what }) => html`<li><small>${what}</small><br /><code>${number}</code></li>`)}
      </ul>`,
  facts: (state) => ({ orders: ordersIn(state) }),
}
