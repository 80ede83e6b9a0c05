import { html } from 'hono/html'
import { plainPage } from '../local/plainPage'
import { routes } from '../server/routes'

export const outsideRoutes = routes()

/** Stands in for an embedded video, with a play sign and the video's title. */
outsideRoutes.get('/_local/outside/Video-service/embed/:video', (c) => {
  const title = c.req.param('video').replaceAll('-', ' ')
  return c.html(
    plainPage(
      title,
      html`<p>▶</p>
        <p>${title}</p>`,
      stillStyle,
    ),
  )
})

const stillStyle = `
  body { margin: 0; background: linear-gradient(140deg, #2e47b0, #9e77ed); color: #fff; font: 600 18px system-ui, sans-serif }
  main { display: grid; place-content: center; height: 100vh; text-align: center }
  p { margin: 4px }
`

/** Stands in for every outside page whose URL isn't set: app stores, social networks, payment pages. */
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
