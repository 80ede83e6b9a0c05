import { html } from 'hono/html'
import { plainPage } from '../local/plainPage'
import { routes } from '../server/routes'

export const outsideRoutes = routes()

/** Stands for every page outside whose address is not set: a store's, a network's, a payment's. */
outsideRoutes.get('/_local/outside/:name/*', (c) => {
  const name = c.req.param('name').replaceAll('-', ' ')
  const query = Object.entries(c.req.query())
  return c.html(
    plainPage(
      `Outside: ${name}`,
      html`<h1>Here you would leave Orvia</h1>
        <p>In a real deployment this link opens: <strong>${name}</strong>.</p>
        ${query.length ? html`<p>It was given:</p>` : ''}
        <ul>
          ${query.map(([key, value]) => html`<li><small>${key}</small><br />${value}</li>`)}
        </ul>`,
    ),
  )
})
