/*
 * Lists the packs for specialists, explains them, and sells them through a single GET request. A
 * loop registers the same two routes for each kind of pack, one for the list and one for the
 * purchase. The purchase looks up the pack and any payment still in progress, places the order,
 * marks it as failed if its credit can't be used, and then redirects through `beginPayment` in
 * either case.
 */
import { roundToCents } from '@/core/formats/money'
import type { StoreContent, StorePack } from '@/types/paymentOrder'
import { asSpecialist } from '../people/records'
import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, routes } from '../server/routes'
import { walletTerms } from '../wallet/seed'
import { returnAddress } from './addresses'
import { beginPayment } from './beginPayment'
import { amountDue, failures, leastByCard, type Order, type PackItem } from './order'
import { failOrder, isCovered, placeOrder, processingOrderFor } from './orders'

/** Routes for the packs that specialists can buy: free meetings to give away, or months of premium access. */
export const packRoutes = routes()

/**
 * Combines what the app lists with what an order stores, so that a pack can be sent to the app and
 * also serve as the order's item.
 */
type Pack = StorePack & PackItem

/**
 * The purchase route charges these prices in RON. It finds a pack by its code, and unpaid orders
 * are matched by kind and code, so a code must be unique within its list.
 */
const meetingPacks = [
  { code: 'PCK_START', name: 'Start', meetings: 5, price: 45 },
  { code: 'PCK_STND', name: 'Standard', meetings: 15, price: 120 },
  { code: 'PCK_PROF', name: 'Professional', meetings: 40, price: 280 },
].map((pack): Pack => ({ ...pack, kind: 'PACK', description: `${pack.meetings} free meetings` }))

/**
 * Each pack is a plain number of months. The last one has 1200, which is a hundred years.
 */
const premiumPacks = [
  { code: '5perMonth', name: 'Monthly', months: 1, price: 25 },
  { code: '50perYear', name: 'Yearly', months: 12, price: 250 },
  { code: 'Lifetime', name: 'Lifetime', months: 1200, price: 900 },
].map((pack): Pack => ({ ...pack, kind: 'PREM', description: 'Premium access' }))

const explanations = {
  FreeMeetings: {
    en: '<p>Offer a client a <b>first talk</b> at no cost. A quarter of an hour uses one free meeting from your pack, half an hour two, an hour three.</p>',
    ro: '<p>Oferiți unui client <b>prima discuție</b> fără cost. Un sfert de oră consumă o întâlnire gratuită din pachet, o jumătate de oră două, iar o oră trei.</p>',
  },
  PremiumAccess: {
    en: '<p>With <b>premium access</b> you can:</p><ul><li>remind clients by SMS</li><li>reply to reviews</li><li>block a client</li></ul>',
    ro: '<p>Cu <b>acces premium</b> puteți:</p><ul><li>trimite mementouri prin SMS</li><li>răspunde la recenzii</li><li>bloca un client</li></ul>',
  },
}

packRoutes.get('/rest/v2/specialist/storeContent', signedIn, (c) => {
  const text = textFor(c)
  const { FreeMeetings, PremiumAccess } = explanations
  return c.json<StoreContent>({
    productHelper: { FreeMeetings: text(FreeMeetings), PremiumAccess: text(PremiumAccess) },
  })
})

// The first two names become the ends of the URLs, so changing them changes the addresses that the
// app calls.
for (const [list, purchase, packs] of [
  ['meetingPacks', 'payPackRedirect', meetingPacks],
  ['premiumPacks', 'payPremiumRedirect', premiumPacks],
] as const) {
  packRoutes.get(`/rest/v2/specialist/${list}`, signedIn, (c) => c.json<StorePack[]>(packs))

  /**
   * The app opens this URL in a payment window, where buyers would be stuck on an error page. So an order that can't be
   * paid is placed all the same and marked as failed, and the buyer returns to the app.
   */
  packRoutes.get(`/rest/store/${purchase}`, signedIn, (c) => {
    const buyerId = asSpecialist(c.var.user).id
    const pack = packs.find(({ code }) => code === c.req.query('code'))
    if (!pack) throw new Refusal({ errorMessage: 'There is no such pack' })
    // Opening the URL again during a card payment leads back to the first order and doesn't place
    // a second one.
    const processing = processingOrderFor(c, buyerId, pack)
    if (processing) return c.redirect(returnAddress(c, processing))

    // Without a `credit` parameter this is 0, and the order gets no credits at all.
    const value = roundToCents(Number(c.req.query('credit') ?? 0))
    const order = placeOrder(c, {
      buyerId,
      item: pack,
      title: pack.name,
      price: pack.price,
      currency: 'RON',
      payment: 'Card',
      provider: 'MBP',
      billingMethod: 'PRSN',
      credits: value === 0 ? [] : [{ name: 'Pemix', value }],
    })
    // The new order is still open, so no credit has left the wallet and failing it has none to
    // give back.
    if (!isAllowedSplit(order)) failOrder(c, order, failures.split)
    else if (!isCovered(c, order)) failOrder(c, order, failures.credit)
    return c.redirect(beginPayment(c, order))
  })
}

/**
 * For a price of 45, a credit of 45 leaves 0 and one of 43 leaves 2, which pass if the credit is
 * within the store limit. A credit of 44 leaves 1 and fails. A credit above the price makes the
 * rest negative and fails too. An order without credits passes the limit check, as `every` is true
 * for an empty list.
 */
function isAllowedSplit(order: Order): boolean {
  const due = amountDue(order)
  const isWithinLimit = order.credits.every(({ value }) => value > 0 && value <= walletTerms.storeCreditLimit)
  return isWithinLimit && (due === 0 || due >= leastByCard)
}
