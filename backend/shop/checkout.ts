import { html, raw } from 'hono/html'
import { style } from '../local/page'
import { routes } from '../server/routes'

/** Stands for the card provider's own page of a subscription. What follows there happens outside the app. */
export const checkoutRoutes = routes()

checkoutRoutes.get('/_local/checkout/:sessions{[0-9]+}', (c) =>
  c.html(
    html`<!doctype html>
      <html lang="en">
        <head>
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width, initial-scale=1" />
          <title>Checkout</title>
          <style>
            ${raw(style)}
          </style>
        </head>
        <body>
          <main>
            <h1>Subscription of ${c.req.param('sessions')} psychotherapy sessions</h1>
            <p>The card provider’s checkout page would open here. Nothing is charged.</p>
          </main>
        </body>
      </html>`,
  ),
)
