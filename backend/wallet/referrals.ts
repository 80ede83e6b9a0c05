import { peopleIn } from '../people/records'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { remember, type State } from '../server/state'
import { addCredit } from './records'
import { walletTerms } from './seed'

export const referralRoutes = routes()

/**
 * The referral codes, each with the id of its owner. A code contains the owner's first name, but stays valid if the
 * name changes.
 */
const referrersIn = remember(() => new Map<string, number>())

referralRoutes.get('/rest/v2/account/createReferralForUser', signedIn, (c) => {
  const { firstName, id } = c.var.user
  // The code becomes part of a link, so it has only plain letters and digits.
  const code = `${firstName
    .normalize('NFD')
    .toUpperCase()
    .replace(/[^A-Z]/g, '')}${id}`
  referrersIn(c).set(code, id)
  return c.json(code)
})

/** People who have signed up with a referral code get credit, and so does the person who gave them the code. */
export function rewardReferrals(state: State): void {
  for (const person of peopleIn(state)) {
    if (!person.referredWith) continue
    const referrerId = referrersIn(state).get(person.referredWith.trim().toUpperCase())
    delete person.referredWith
    if (!referrerId) continue
    for (const id of [person.id, referrerId])
      addCredit(state, id, { name: 'Pemix', value: walletTerms.referralReward })
  }
}
