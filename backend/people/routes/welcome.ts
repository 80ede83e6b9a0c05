/*
 * Records on the user's account that the terms were accepted and which preferences were sent, and
 * serves a translated list of services. Accepting the terms sets the flag that the first route
 * reports.
 */
import { translated } from '../../server/localeText'
import { Refusal, routes } from '../../server/routes'
import { signedIn } from '../signedIn'

/** What the platform asks new users: to accept the terms, and to choose their interests. */
export const welcomeRoutes = routes()

welcomeRoutes.get('/rest/v2/specWizard/terms', signedIn, (c) =>
  c.json({ termsAccepted: c.var.user.terms.acceptedTerms }),
)

welcomeRoutes.post('/rest/v2/account/newTerms', signedIn, async (c) => {
  const accepted = Object.values(await c.req.json<Record<string, boolean>>())
  // The names of the boxes don't matter: two times `true` is refused, and so is one `false` among
  // three.
  if (accepted.length < 3 || accepted.includes(false)) {
    throw new Refusal({ translationKey: 'customer.specialistWizard.termsNeedAcknowledgement' })
  }
  c.var.user.terms.acceptedTerms = true
  return c.json(true)
})

const services = translated([
  { code: 'VIDEO', en: 'Video sessions', ro: 'Ședințe video' },
  { code: 'CHAT', en: 'Written conversations', ro: 'Conversații scrise' },
  { code: 'OFFICE', en: 'Meetings at the office', ro: 'Întâlniri la cabinet' },
  { code: 'TESTS', en: 'Self-assessment', ro: 'Autoevaluare' },
  { code: 'ARTICLES', en: 'Articles and podcasts', ro: 'Articole și podcasturi' },
])
welcomeRoutes.get('/rest/nom/service', signedIn, (c) => c.json(services(c)))

welcomeRoutes.post('/rest/user/settings', signedIn, async (c) => {
  // The sent object replaces the earlier preferences as a whole.
  c.var.user.preferences = await c.req.json()
  return c.json(true)
})
