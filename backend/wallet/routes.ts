import type { UserCredits } from '@/types/credits'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { creditsOf } from './records'

export const walletRoutes = routes()

walletRoutes.get('/rest/v2/user/details/credits', signedIn, (c) => {
  const credits = creditsOf(c, c.var.user.id).filter(({ value }) => value > 0)
  const credit = credits.reduce((sum, { value }) => sum + value, 0)
  const pending = { creditPending: 0, creditPendingCount: 0 }
  return c.json<UserCredits>({ credit, creditCount: credits.length, ...pending, credits })
})

/** Made from the name; whoever brings a friend earns credit by it. */
walletRoutes.get('/rest/v2/account/createReferralForUser', signedIn, (c) => {
  const { firstName, id } = c.var.user
  return c.json(`${firstName.toUpperCase()}${id}`)
})
