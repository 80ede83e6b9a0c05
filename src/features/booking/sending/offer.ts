import type { Price } from '../paying/usePrice'
import type { Check } from './checks'

/** The price, time and place that the page shows before the booking. */
export const offerOf = ({ details, subtotal, currency }: Price) => ({
  price: `${subtotal} ${currency}`,
  // The dates of a paid chat aren't compared, because it starts when it is paid.
  meeting: details.saleID ? '' : [details.startDate, details.endDate, details.sessionTypeCode].join(),
})

type Offer = ReturnType<typeof offerOf>

/** Returns the notice about what has changed since the offer was shown, or undefined if nothing has. */
export function changeOf(shown: Offer, { price, meeting }: Offer): Omit<Check, 'fails'> | undefined {
  if (meeting !== shown.meeting) return { text: 'app.booking.meetingChanged', at: 'meeting-time' }
  if (price !== shown.price)
    return { text: 'app.booking.priceChanged', values: { price }, at: 'payment-total' }
}
