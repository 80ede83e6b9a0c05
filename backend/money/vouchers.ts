/*
 * Sells vouchers by card and turns gift codes into credit. A purchase goes from the list to the
 * wizard's price details and then to a redirect, for which an order is placed. The wizard and the
 * payment take only a code from the browser and look up the price in the fixed list. Redeeming is
 * a separate path, which works on the gifts kept in the state; the panel reads the same gifts.
 */
import { html } from 'hono/html'
import type { Voucher, VoucherDetails } from '@/types/booking'
import type { Panel } from '../local/panel'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { addCredit } from '../wallet/records'
import { cardAddress, returnAddress } from './addresses'
import { giftsIn } from './goods'
import type { Item } from './order'
import { placeOrder, processingOrderFor } from './orders'

export const voucherRoutes = routes()

/** The vouchers for sale. `quantity` is the credit that a voucher gives. */
const vouchers = [
  { quantity: 500, price: 475 },
  { quantity: 800, price: 750 },
  { quantity: 1000, price: 920 },
  { quantity: 2000, price: 1800 },
].map(({ quantity, price }) => ({
  quantity,
  price,
  code: `VOUCHER_${quantity}`,
  name: `Orvia voucher ${quantity} RON`,
  description: `Voucher ${quantity}`,
})) satisfies Voucher[]

const provider = 'STR'

/**
 * Takes whatever the request holds. A missing or unknown code matches nothing and ends the request
 * with a refusal, so callers can rely on a voucher.
 */
function voucherOf(asked: unknown) {
  const voucher = vouchers.find(({ code }) => code === asked)
  if (!voucher) throw new Refusal({ errorMessage: 'There is no such voucher' })
  return voucher
}

voucherRoutes.get('/rest/v2/public/store/vouchers', (c) => c.json(vouchers))

voucherRoutes.post('/rest/v2/store/getWizardDetails', signedIn, async (c) => {
  // `productName` has to hold the code, not the name: "VOUCHER_500" gives the title "Orvia voucher
  // 500 RON" and the price 475.
  const { name, price } = voucherOf((await c.req.json()).productName)
  return c.json<VoucherDetails>({
    title: name,
    initialPrice: price,
    prices: { PRSN: price, LGL: price },
    currency: 'RON',
    paymentProvider: provider,
  })
})

/** The app opens this URL in its payment window. The reply redirects the window to the card page. */
voucherRoutes.get('/rest/v2/store/payProduct', signedIn, (c) => {
  const { code, quantity, price, name } = voucherOf(c.req.query('code'))
  // Only the exact text "false" makes the voucher a gift. If the parameter is missing, the voucher
  // is for the buyer.
  const item: Item = { kind: 'VOUCHER', code, value: quantity, isGift: c.req.query('buyForMe') === 'false' }
  // An order found here sends the user back to the app, before a second one can be placed for the
  // same item.
  const processing = processingOrderFor(c, c.var.user.id, item)
  if (processing) return c.redirect(returnAddress(c, processing))

  const order = placeOrder(c, {
    buyerId: c.var.user.id,
    item,
    title: name,
    price,
    currency: 'RON',
    credits: [],
    payment: 'Card',
    provider,
    billingMethod: c.req.query('billingType') === 'LGL' ? 'LGL' : 'PRSN',
  })
  return c.redirect(cardAddress(c, order))
})

voucherRoutes.get('/rest/v2/account/useVoucher/:code', signedIn, (c) => {
  // Codes are compared in capitals without outer spaces, so " spring-200 " finds SPRING-200. The
  // keys of the gifts must be in capitals too.
  const gift = giftsIn(c).get(c.req.param('code').trim().toUpperCase())
  if (!gift) throw new Refusal({ errorMessage: 'There is no voucher with this code' })
  if (gift.isUsed) throw new Refusal({ errorMessage: 'This voucher has been used already' })
  if (gift.expires < Date.now()) throw new Refusal({ errorMessage: 'This voucher has expired' })
  // Nothing is awaited between the check of `isUsed` and this line, so two requests at once can't
  // both get the credit.
  gift.isUsed = true
  addCredit(c, c.var.user.id, { name: 'Pemix', value: gift.value })
  return c.json(true)
})

export const voucherPanel: Panel = {
  title: 'Voucher codes',
  draw: (state) =>
    html`<ul>
      ${[...giftsIn(state)].map(([code, { value, expires, isUsed }]) => {
        const standing = isUsed ? 'used' : expires < Date.now() ? 'expired' : 'good'
        return html`<li><code>${code}</code> <small>${value} RON, ${standing}</small></li>`
      })}
    </ul>`,
}
