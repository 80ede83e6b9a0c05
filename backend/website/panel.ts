/*
 * Describes a panel that lists the landing pages from `landingPaths`, so a page added there
 * appears here too.
 */
import { html } from 'hono/html'
import { landingPaths } from '@/features/landingPages'
import type { Panel } from '../local/panel'
import { siteAddress } from '../server/siteAddress'

/** Links to all landing pages, because no menu leads to most of them. */
export const landingPanel: Panel = {
  title: 'Landing pages of the website',
  // Links go to the Romanian version. A name like `some-page-lp` is shown as `some page`.
  draw: (_, address) =>
    html`<ul>
      ${Object.entries(landingPaths).map(
        ([name, path]) =>
          html`<li>
            <a href="${siteAddress('pemix.localhost', address)}/ro/${path}"
              >${name.replace('-lp', '').replaceAll('-', ' ')}</a
            >
          </li>`,
      )}
    </ul>`,
  facts: () => ({ landingPages: Object.values(landingPaths) }),
}
