import { peopleIn } from '../people/records'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { remember, type State } from '../server/state'
import { addCredit } from './records'
import { walletTerms } from './seed'

export const referralRoutes = routes()

/** Whose each code is. One that was handed out outlives a change of name. */
const referrersIn = remember(() => new Map<string, number>())

referralRoutes.get('/rest/v2/account/createReferralForUser', signedIn, (c) => {
  const { firstName, id } = c.var.user
  // The code goes into a link as it is.
  const code = `${firstName
    .normalize('NFD')
    .toUpperCase()
    .replace(/[^A-Z]/g, '')}${id}`
  referrersIn(c).set(code, id)
  return c.json(code)
})

/** Whoever has signed up with a code earns credit, and so does the code's owner. */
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
