/*
 * Manages a specialist's authorisation for e-invoices: its status, start, renewal and end. An
 * accountant can also start it through a personal link. Expiries and links are both kept by the
 * specialist's id, which comes from the session for specialists and from `ownerOfLink` for
 * accountants.
 */
import type { AccountantBillingInfo } from '@/types/eInvoice'
import { specialistParty } from '../invoices/parties'
import { asSpecialist } from '../people/records'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'
import { accountantLinksIn, authorise, authStatusOf, expiriesIn } from './records'
import { authorisationPageFor } from './taxService'

export const authorisationRoutes = routes()

authorisationRoutes.get('/api/e-factura/v1/oauth/status/details', signedIn, (c) =>
  c.json(authStatusOf(c, asSpecialist(c.var.user).id)),
)

/** The browser opens this URL as a page and can't add a header, so the session's token comes from the cookie. */
authorisationRoutes.get('/api/e-factura/v1/oauth/go-to-authorize-url', signedIn, (c) =>
  c.redirect(authorisationPageFor(c, asSpecialist(c.var.user).id)),
)

authorisationRoutes.get('/api/e-factura/v1/oauth/refresh', signedIn, (c) => {
  // An expired authorisation can still be renewed, because its entry remains. After a revocation
  // the entry is gone, and the specialist has to go through the authorisation page again.
  if (!expiriesIn(c).has(c.var.user.id)) throw new Refusal({ translationKey: 'admin.eInvoice.notAuthorized' })
  authorise(c, c.var.user.id)
  return c.json(true)
})

authorisationRoutes.get('/api/e-factura/v1/oauth/revoke', signedIn, (c) => {
  expiriesIn(c).delete(c.var.user.id)
  return c.json(true)
})

authorisationRoutes.get('/api/e-factura/v1/accountant/get-link', signedIn, (c) => {
  const { id } = asSpecialist(c.var.user)
  // The id is made at the first request and then kept, so a link that was already passed on stays
  // valid.
  if (!accountantLinksIn(c).has(id)) accountantLinksIn(c).set(id, crypto.randomUUID())
  return c.json(accountantLinksIn(c).get(id))
})

/** Accountants have no login. The id in their link tells for which specialist they are asking. */
function ownerOfLink(state: State, linkId: string): number {
  // The map leads from specialist to link, so its entries are searched for the reverse. The empty
  // array lets the destructuring work when nothing is found, and the next line then refuses the
  // request.
  const [specialistId] = [...accountantLinksIn(state)].find(([, id]) => id === linkId) ?? []
  if (!specialistId) throw new Refusal({ errorMessage: 'This link is not valid' })
  return specialistId
}

authorisationRoutes.get('/api/e-factura/v1/accountant/billing/:link', (c) => {
  const { name, taxID } = specialistParty(c, ownerOfLink(c, c.req.param('link')))
  return c.json<AccountantBillingInfo>({ name, vatNumber: taxID })
})

authorisationRoutes.get('/api/e-factura/v1/accountant/go-to-authorize-url/:link', (c) =>
  c.redirect(authorisationPageFor(c, ownerOfLink(c, c.req.param('link')))),
)
