/*
 * Describes a panel that links to the partners' demo sites. Each key of `sites` serves both as the
 * link's text and as the subdomain, and its value is the note beside the link. A key must
 * therefore be usable in a host name.
 */
import { html } from 'hono/html'
import type { Panel } from '../local/panel'
import { siteAddress } from '../server/siteAddress'

/** The partners' own sites, by code, each with what is special about it. */
const sites = {
  norvela: 'an employer with categories of its own, one of them hidden, and a helpline',
  serenova: 'an employer with topics, ordered by title',
  dasolincompany: 'for the employees of the clinics Dasolin',
  tilmara: 'an employer whose lists always fail',
  kelvoris: 'an employer with categories, on the plainer page',
  brasenta: 'an employer with texts of its own, and more topics than its page shows',
  corvane: 'a carrier with steps of its own, and just as many topics as its page shows',
  medarova: 'a clinic with its specialities',
  salvenor: 'a smaller clinic',
  dasolin: 'a laboratory, Romanian in every language',
  dasolinbg: 'its Bulgarian sister',
  veradom: 'support for families: the programme alone',
  pelka: 'an insurer',
  blackfriday: 'a campaign whose buyers find their bundles',
  lumerta: 'a partner without a site: neither logo nor texts',
}

export const partnerPanel: Panel = {
  title: 'The partners’ own sites',
  // `address` is passed on to `siteAddress`, which builds the link for the partner's host: for
  // `pelka`, that host is `pelka.pemix.localhost`.
  draw: (_, address) =>
    html`<ul>
      ${Object.entries(sites).map(
        ([code, about]) =>
          html`<li>
            <a href="${siteAddress(`${code}.pemix.localhost`, address)}">${code}</a> <small>${about}</small>
          </li>`,
      )}
    </ul>`,
}
