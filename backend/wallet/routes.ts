/*
 * Answers a signed-in user's wallet requests: credits and balance, the wallet's terms, the saved
 * card, and a specialist's cash-out. Balances come from `./records` and are not kept here. A
 * cash-out adds a negative entry there, which is why the credits route has to filter.
 */
import { afterFee } from '@/core/formats/money'
import type { StoreInfo, UserCredits } from '@/types/credits'
import { recordCashOut } from '../invoices/statements'
import { asSpecialist } from '../people/records'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { addCredit, balanceOf, creditsOf, savedCardsIn } from './records'
import { walletTerms } from './seed'

export const walletRoutes = routes()

walletRoutes.get('/rest/v2/user/details/credits', signedIn, (c) => {
  // Cash-outs are booked as negative entries, so they are left out of the list and of
  // `creditCount`.
  const credits = creditsOf(c, c.var.user.id).filter(({ value }) => value > 0)
  const credit = balanceOf(c, c.var.user.id)
  const pending = { creditPending: 0, creditPendingCount: 0 }
  return c.json<UserCredits>({ credit, creditCount: credits.length, ...pending, credits })
})

for (const term of ['cashOutFee', 'cashOutLimit', 'storeCreditLimit'] as const) {
  walletRoutes.get(`/rest/v2/user/details/${term}`, signedIn, (c) => c.json(walletTerms[term]))
}

walletRoutes.get('/rest/v2/store/info', signedIn, (c) => {
  const panMasked = savedCardsIn(c).get(c.var.user.id)
  return c.json<StoreInfo>({ payFaster: !!panMasked, panMasked })
})

walletRoutes.get('/rest/v2/specialist/cashOut', signedIn, (c) => {
  const specialistId = asSpecialist(c.var.user).id
  const credit = balanceOf(c, specialistId)
  const { cashOutLimit, cashOutFee } = walletTerms
  // Refusing comes before any booking, so a refused request changes nothing. With the limit of
  // 100, a balance of 99 is refused and 100 passes.
  if (credit < cashOutLimit) throw new Refusal({ errorMessage: `You need at least ${cashOutLimit} RON` })
  // Books out the whole balance: 120 adds an entry of -120. The fee only lowers `paidOut`.
  addCredit(c, specialistId, { name: 'Pemix', value: -credit })
  recordCashOut(c, { specialistId, credit, paidOut: afterFee(credit, cashOutFee) })
  return c.json(true)
})
