/*
 * Tells the app which companies and clinics pay for the signed-in client, whether a benefit is
 * waiting to be claimed, and what a company offers. The sponsor lists and the offers both go
 * through sponsorsOf, so clients see offers only from companies whose benefits they have. The
 * e-mail check and the icons need no sign-in.
 */
import type { SponsorRow } from '@/types/benefits'
import { pictureReply } from '../files/replies'
import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, routes } from '../server/routes'
import { siteAddress } from '../server/siteAddress'
import { remember, type State } from '../server/state'
import { offerIcon, offersOf } from './offers'
import { benefitsOf, waitingClaimsIn } from './records'
import { sponsors, type Sponsor, type SponsorCode } from './sponsors'

export const benefitRoutes = routes()

/**
 * Benefits without sessions left count too, so a client keeps seeing the company after using them
 * up. The set gives one row per sponsor.
 */
function sponsorsOf(state: State, clientId: number, kind: Sponsor['kind']) {
  const codes = new Set(benefitsOf(state, clientId).map(({ sponsor }) => sponsor))
  return [...codes]
    .filter((code) => sponsors[code].kind === kind)
    .map((code) => ({ id: sponsors[code].id, name: sponsors[code].name, code }) satisfies SponsorRow)
}

/** An employer could read e-mails sent to its own domain. So employees must sign up with a private address. */
benefitRoutes.get('/api/customer-company/v1/client/company/benefits/check-email', (c) => {
  const company = /@(\w+)\./.exec(c.req.query('email') ?? '')?.[1]?.toLowerCase()
  return c.json({ usePersonalEmail: sponsors[company as SponsorCode]?.kind === 'company' })
})

benefitRoutes.get('/api/customer-company/v1/client/company/benefits/details/all', signedIn, (c) =>
  c.json(sponsorsOf(c, c.var.user.id, 'company')),
)

benefitRoutes.get('/rest/v2/client/company/benefits/clinics', signedIn, (c) =>
  c.json(sponsorsOf(c, c.var.user.id, 'clinic')),
)

// If nothing is waiting, the value is undefined and JSON leaves the key out.
benefitRoutes.get('/api/customer-company/v1/client/company/benefits/show', signedIn, (c) =>
  c.json({ partner: waitingClaimsIn(c).get(c.var.user.id) }),
)

/** In the demo, the first request for these companies' offers fails, so that one can see the app's error message. */
const failingIn = remember(() => new Set<SponsorCode>(['ostrevo']))

benefitRoutes.get('/api/customer-company/v1/customer_company/:id/benefits', signedIn, (c) => {
  // An id that isn't a number becomes NaN, which equals no id, so it is refused as well.
  const company = sponsorsOf(c, c.var.user.id, 'company').find(({ id }) => id === Number(c.req.param('id')))
  if (!company)
    throw new Refusal({ errorCode: 'NOT_FOUND', errorMessage: 'You have no benefits from this company' })
  // delete() returns true only while the code is in the set, so the same call that causes the
  // failure also ends it.
  if (failingIn(c).delete(company.code)) return c.json({ errorMessage: 'The offers are not available' }, 500)
  return c.json({ benefits: offersOf(company.code, siteAddress('pemix.localhost', c.req.url), textFor(c)) })
})

benefitRoutes.get('/public-assets/offers/:name', (c) => {
  const icon = offerIcon(c.req.param('name'))
  return icon ? pictureReply(icon) : c.notFound()
})
