import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'

export const moneyRoutes = routes()

moneyRoutes.get('/rest/v2/user/details/credits', signedIn, (c) =>
  c.json({ credit: 0, creditCount: 0, creditPending: 0, creditPendingCount: 0, credits: [] }),
)

/** Made from the name; whoever brings a friend earns credit by it. */
moneyRoutes.get('/rest/v2/account/createReferralForUser', signedIn, (c) => {
  const { firstName, id } = c.var.user
  return c.json(`${firstName.toUpperCase()}${id}`)
})
