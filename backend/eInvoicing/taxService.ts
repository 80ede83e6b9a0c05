import { html } from 'hono/html'
import { specialistParty } from '../invoices/parties'
import type { Markup } from '../local/panel'
import { plainPage } from '../local/plainPage'
import { Refusal, routes, type Call } from '../server/routes'
import { siteAddress } from '../server/siteAddress'
import { remember } from '../server/state'
import { authorise } from './records'

/** A stand-in for the tax authority's page, where people prove with a certificate that they may act for a company. */
export const taxServiceRoutes = routes()

const home = '/api/e-factura/tax-service'

/**
 * Requests for a specialist's permission to send e-invoices, by the request's id. After the answer, the browser returns
 * to the URL `referral`.
 */
const questionsIn = remember(() => new Map<string, { specialistId: number; referral: string }>())

/** Returns the URL of the page where a specialist lets Orvia send e-invoices. That page leads back to `referral`. */
export function authorisationPageFor(c: Call, specialistId: number): string {
  const referral = c.req.query('referral') ?? ''
  const site = (address: string) => siteAddress('pemix.localhost', address)
  if (!URL.canParse(referral) || site(referral) !== site(c.req.url)) {
    throw new Refusal({ errorMessage: 'The way back must lead to Orvia' })
  }
  const id = crypto.randomUUID()
  questionsIn(c).set(id, { specialistId, referral })
  return `${home}/${id}`
}

taxServiceRoutes.get(`${home}/:id`, (c) => {
  const question = questionsIn(c).get(c.req.param('id'))
  if (!question)
    return c.html(page(html`<p>This request has been answered. <a href="/">Back to Orvia</a></p>`))
  return c.html(
    page(
      html`<p>
          Orvia asks to send e-invoices in the name of ${specialistParty(c, question.specialistId).name}.
        </p>
        <form method="post">
          <button name="choice" value="allow">Allow</button>
          <button name="choice" value="deny">Deny</button>
        </form>`,
    ),
  )
})

taxServiceRoutes.post(`${home}/:id`, async (c) => {
  const isAllowed = (await c.req.formData()).get('choice') === 'allow'
  const question = questionsIn(c).get(c.req.param('id'))
  if (!question) return c.redirect(c.req.path, 303)
  questionsIn(c).delete(c.req.param('id'))
  if (isAllowed) authorise(c, question.specialistId)

  const back = new URL(question.referral)
  back.searchParams.append('eFactura', isAllowed ? 'success' : 'access_denied')
  return c.redirect(back.href, 303)
})

const page = (body: Markup) =>
  plainPage(
    'Virtual Private Space',
    html`<p class="quiet">This page stands for the tax authority. Nothing is sent to it.</p>
      <h1>Virtual Private Space</h1>
      ${body}`,
  )
