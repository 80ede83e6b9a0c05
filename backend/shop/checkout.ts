import { html } from 'hono/html'
import { plainPage } from '../local/plainPage'
import { routes } from '../server/routes'

/** Shows a sample page instead of the card provider's checkout page. */
export const checkoutRoutes = routes()

checkoutRoutes.get('/_local/checkout/:sessions{[0-9]+}', (c) =>
  c.html(
    plainPage(
      'Checkout',
      html`<h1>Subscription of ${c.req.param('sessions')} psychotherapy sessions</h1>
        <p>The card provider’s checkout page would open here. Nothing is charged.</p>`,
    ),
  ),
)
