/*
 * Serves a page on which the outcome of a card payment is picked by hand. The GET route finds the
 * order by the secret in the URL and shows a button for each outcome. The POST route passes the
 * order to the function for that outcome, then redirects to the address the order returns to. Once
 * an order is no longer open, both routes only redirect, so a repeated choice changes nothing.
 */
import { html } from 'hono/html'
import { plainPage, plainStyle } from '../../local/plainPage'
import { routes } from '../../server/routes'
import type { State } from '../../server/state'
import { savedCardsIn } from '../../wallet/records'
import { returnAddress } from '../addresses'
import { amountDue, failures, type Order } from '../order'
import { awaitMoney, completeOrder, failOrder, ordersIn } from '../orders'

/** Stands in for the card provider "MBP", which asks for the card on a page of its own. */
export const providerPageRoutes = routes()

const choices = { pay: 'Pay', decline: 'Decline', expired: 'Expired card', pending: 'Leave pending' }

/**
 * The secret alone isn't enough: an order for another provider or payment type isn't found, and
 * the routes answer as for an unknown secret.
 */
const orderOf = (state: State, secret: string) =>
  ordersIn(state).find((one) => one.secret === secret && one.provider === 'MBP' && one.payment === 'Card')

providerPageRoutes.get('/_local/pay/:secret', (c) => {
  const order = orderOf(c, c.req.param('secret'))
  if (!order) return c.notFound()
  return order.status === 'open' ? c.html(page(order)) : c.redirect(returnAddress(c, order))
})

providerPageRoutes.post('/_local/pay/:secret', async (c) => {
  const { choice } = await c.req.parseBody()
  const order = orderOf(c, c.req.param('secret'))
  if (!order) return c.notFound()
  // Status 303 makes the browser load the next address with GET instead of repeating the POST.
  if (order.status !== 'open') return c.redirect(returnAddress(c, order), 303)

  // A missing or unknown choice ends in the last branch and counts as declined.
  if (choice === 'pay') pay(c, order)
  else if (choice === 'pending') awaitMoney(c, order)
  else failOrder(c, order, choice === 'expired' ? failures.expired : failures.declined)
  // The errors are encoded twice, as the real provider does it: once here, and once more as part of the URL.
  const formErrors = encodeURIComponent(JSON.stringify({ paymentExpYear: 'invalid' }))
  return c.redirect(returnAddress(c, order, choice === 'expired' ? { mpy_form_erros: formErrors } : {}), 303)
})

function pay(state: State, order: Order): void {
  completeOrder(state, order)
  // Completing can leave the order in another status, for example if its credit has been spent
  // meanwhile. No card is saved then.
  if (order.status !== 'completed' || !order.keepsCard) return
  // There is one card per buyer. Paying with a saved card stores the same masked number again.
  savedCardsIn(state).set(order.buyerId, order.savedCard ?? '4****4242')
}

const page = (order: Order) =>
  plainPage(
    'Card payment',
    html`<p class="quiet">This page stands for the card provider. No money moves.</p>
      <h1>${amountDue(order)} ${order.currency}</h1>
      <p>${order.title}, order ${order.id}</p>
      ${order.savedCard ? html`<p>With your saved card ${order.savedCard}</p>` : ''}
      <form method="post">
        ${Object.entries(choices).map(
          ([choice, label]) => html`<button name="choice" value="${choice}">${label}</button>`,
        )}
      </form>
      <script>
        // The app shows this page in an iframe, and both share the browser's history. The form must not add an entry to
        // it. Otherwise, the user's next Back would change only the iframe.
        document.forms[0].onsubmit = async (event) => {
          event.preventDefault()
          const body = new FormData(event.target, event.submitter)
          location.replace((await fetch(location.href, { method: 'POST', body })).url)
        }
      </script>`,
    `${plainStyle} main { max-width: 24rem } form { display: grid; margin-top: 1.5rem }`,
  )
