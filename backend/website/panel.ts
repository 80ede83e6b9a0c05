import { html } from 'hono/html'
import { landingPaths } from '@/features/landing-pages'
import type { Panel } from '../local/panel'
import { routes } from '../server/routes'
import { siteAddress } from '../server/siteAddress'

const names = Object.keys(landingPaths) as (keyof typeof landingPaths)[]

/** No menu leads to most of them. */
export const landingPanel: Panel = {
  title: 'Landing pages of the website',
  draw: () =>
    html`<ul>
      ${names.map(
        (name) =>
          html`<li>
            <a href="/_local/landing/${name}">${name.replace('-lp', '').replaceAll('-', ' ')}</a>
          </li>`,
      )}
    </ul>`,
  facts: () => ({ landingPages: Object.values(landingPaths) }),
}

/** A panel doesn't know its page's address; this does. */
export const landingRoutes = routes()

landingRoutes.get('/_local/landing/:name', (c) => {
  const path = landingPaths[c.req.param('name') as keyof typeof landingPaths]
  return path ? c.redirect(`${siteAddress('pemix.localhost', c.req.url)}/ro/${path}`) : c.notFound()
})
