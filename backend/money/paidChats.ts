/*
 * Describes the paid chats on offer, records which client has accepted the terms of which chat,
 * and supplies the sale for an order. All of these look up the offer through `saleOf`, so price
 * and length come from the specialist's own offers, and an id that isn't on offer is refused. A
 * client has to accept the terms before ordering, because `acceptedSale` throws otherwise.
 */
import type { PaidChatDetails } from '@/types/booking'
import { paymentTermsOf } from '../booking/seed'
import { refuseBlocked } from '../people/blocking'
import { nameOf, paidChatsOffered, type Person } from '../people/person'
import { findSpecialist } from '../people/records'
import { signedIn, currentUser } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, routes, type Call } from '../server/routes'
import { remember, type State } from '../server/state'
import { nextPaidChat } from './goods'
import type { Item } from './order'

export const paidChatRoutes = routes()

/**
 * Depends only on the number of days, so the title can be rebuilt in the reader's language from an
 * order, which stores just the English one.
 */
export const paidChatTitle = (days: number) => ({
  en: `${days} days of written conversation`,
  ro: `Abonament de chat, ${days} zile`,
})

/** Finds a paid chat by its id, such as "7001-oneWeek": the specialist's profile id and the product. */
function saleOf(state: State, saleID: unknown) {
  // A missing id turns into the text "null", which has no product code, so no offer matches and
  // the refusal below follows.
  const [profileID, code] = String(saleID).split('-')
  const specialist = findSpecialist(state, 'profileID', profileID)
  const offer = specialist && paidChatsOffered(specialist).find(({ product }) => product === code)
  if (!offer) throw new Refusal({ errorMessage: 'This paid chat isn’t on offer' })
  return { specialist, ...offer }
}

// Needs no sign-in, unlike the next route, so `detailsOf` has to cope without a current user.
paidChatRoutes.post('/rest/v2/public/bookingWizard/paidChat', async (c) => c.json(await detailsOf(c)))
paidChatRoutes.post('/rest/v2/specialist/store/getPaidChatWizardDetails', signedIn, async (c) =>
  c.json(await detailsOf(c)),
)

/**
 * Builds the id in the form that `saleOf` splits, and returns it to the app, which needs it to
 * accept the terms and to order.
 */
async function detailsOf(c: Call): Promise<PaidChatDetails> {
  const { profileID, productName } = await c.req.json()
  const saleID = `${profileID}-${productName}`
  const { specialist, days, price, currency } = saleOf(c, saleID)
  return {
    saleID,
    ...nextPaidChat(c, currentUser(c)?.id, specialist.id, days),
    title: textFor(c)(paidChatTitle(days)),
    initialPrice: price,
    prices: { PRSN: price, LGL: price },
    currency,
    specialist: nameOf(specialist),
    providerUrl: specialist.practice.pemixUrl,
    providerId: specialist.practice.profileID,
    sessionType: 'Online',
    paymentProvider: paymentTermsOf(specialist, currency).provider,
  }
}

/**
 * Holds the client's id and the sale id in one text, such as "12 7001-oneWeek". Accepting one
 * product therefore doesn't count for another, nor for another client.
 */
const acceptedTermsIn = remember(() => new Set<string>())

paidChatRoutes.get('/rest/v2/specialist/store/acceptPaidChatTerms/:saleID', signedIn, (c) => {
  // The result isn't used. The call is here to throw before terms are recorded for a chat that
  // isn't on offer.
  saleOf(c, c.req.param('saleID'))
  acceptedTermsIn(c).add(`${c.var.user.id} ${c.req.param('saleID')}`)
  return c.json(true)
})

/** Returns the paid chat that a client wants to order. Throws if the client hasn't accepted its terms. */
export function acceptedSale(state: State, client: Person, saleID: unknown) {
  const { specialist, product, days, price, currency } = saleOf(state, saleID)
  refuseBlocked(state, specialist.id, client.id)
  // The key must be built exactly as in the route that accepts the terms, or the lookup fails.
  if (!acceptedTermsIn(state).has(`${client.id} ${saleID}`)) {
    throw new Refusal({ errorMessage: 'The terms of this paid chat aren’t accepted' })
  }
  const item: Item = { kind: 'PAID_CHAT', specialistId: specialist.id, product, days }
  return {
    item,
    title: paidChatTitle(days).en,
    price,
    currency,
    provider: paymentTermsOf(specialist, currency).provider,
  }
}
