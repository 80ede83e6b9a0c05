import type { Price } from '../paying/usePrice'
import type { Check } from './checks'

/** The price, time and place that the page shows before the booking. */
export const offerOf = ({ details, subtotal, currency }: Price) => ({
  price: `${subtotal} ${currency}`,
  // Only a paid chat has a `saleID`. Such a chat has no fixed time, because it starts when the client pays.
  meeting: details.saleID ? '' : [details.startDate, details.endDate, details.sessionTypeCode].join(),
})

type Offer = ReturnType<typeof offerOf>

/** Returns the notice about what has changed since the offer was shown, or undefined if nothing has. */
export function changeOf(shown: Offer, { price, meeting }: Offer): Omit<Check, 'fails'> | undefined {
  if (meeting !== shown.meeting) return { text: 'app.booking.meetingChanged', at: 'meeting-time' }
  if (price !== shown.price)
    return { text: 'app.booking.priceChanged', values: { price }, at: 'payment-total' }
}
