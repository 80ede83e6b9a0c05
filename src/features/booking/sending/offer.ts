import type { Price } from '../paying/usePrice'
import type { Check } from './checks'

/** What the page tells the client before she books it. */
export const offerOf = ({ details, subtotal, currency }: Price) => ({
  price: `${subtotal} ${currency}`,
  // A paid chat begins with its payment.
  meeting: details.saleID ? '' : [details.startDate, details.endDate, details.sessionTypeCode].join(),
})

type Offer = ReturnType<typeof offerOf>

/** How to tell that the offer isn't the one that was shown. */
export function changeOf(shown: Offer, { price, meeting }: Offer): Omit<Check, 'fails'> | undefined {
  if (meeting !== shown.meeting) return { text: 'app.booking.meetingChanged', at: 'meeting-time' }
  if (price !== shown.price)
    return { text: 'app.booking.priceChanged', values: { price }, at: 'payment-total' }
}
