/*
 * Shows a specialist's premium account and lets them switch its automatic renewal on or off.
 * Nothing here creates or extends an account.
 */
import type { PremiumTab } from '@/types/practice'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { ownerOf } from './owner'
import { badInput } from './prices'

export const premiumRoutes = routes()

const path = '/rest/v2/specWizard/premium'

premiumRoutes.get(path, signedIn, (c) => {
  const { person, practice } = ownerOf(c)
  const { email, firstName, lastName } = person
  // Without a premium account both values are undefined, so the JSON answer leaves them out.
  const { until: premiumExpiryDate, autoRenew } = practice.premium ?? {}
  return c.json<PremiumTab>({ email, firstName, lastName, premiumExpiryDate, autoRenew })
})

premiumRoutes.post(path, signedIn, async (c) => {
  const { premium } = ownerOf(c).practice
  if (!premium) throw badInput('There is no premium account to renew')
  // A missing value counts as false.
  premium.autoRenew = !!(await c.req.json<PremiumTab>()).autoRenew
  return c.json(true)
})
