/*
 * Turns a finished purchase into analytics events: an ecommerce `purchase` event for each kind,
 * preceded by a `bookingSuccess` event for meetings. The returned function checks the URL for its
 * own mark, sets the mark, and then starts the events without waiting for them. The figures come
 * from the booking state in the store, so the details of the purchase must be there before the
 * call. `sales` picks the fields for each kind, and both records for a meeting take their price
 * from `paidFor`.
 */
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'
import { usePemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore, type AppStore } from '@/store'
import type { Purchase } from './purchase'

type Booking = AppStore['state']['booking']

/**
 * Reports a purchase to the analytics, and adds `context=success` to the URL. Because of this parameter, a reload
 * doesn't report the purchase again.
 */
export function useSuccessReport() {
  const { state, dispatch } = useStore()
  const analytics = usePemixAnalytics()

  async function pushEvents({ kind, productId }: Purchase): Promise<void> {
    // The title takes a moment to load. By then, the store may hold another booking, so this function uses a copy.
    const booking = { ...state.booking }
    // With a `productId`, the title is requested by that id. Otherwise it comes from the loaded
    // booking details. An absent title becomes an empty string.
    const { title = '' } = productId
      ? await dispatch('pemixProducts/getProductSummary', { uuid: productId })
      : booking.bookingAppDetails

    if (kind === 'meeting') pushDataLayerEvent('bookingSuccess', thankYouRecord(booking, title))
    // `currency` and `value` describe the whole order, so they are taken out here, and the other
    // fields form the item. The defaults replace only undefined: a free meeting still reports the
    // value 0.
    const { currency = '', value = '', ...item } = sales[kind](booking, title)
    // The blanks come before the spread, so they fill fields that a kind leaves out, such as
    // `item_brand` for a voucher. `quantity` comes after it and is '1' for each kind.
    const items = [{ item_name: '', item_id: '', price: '', item_brand: '', ...item, quantity: '1' }]
    const ecommerce = { currency, value, transaction_id: booking.bookingPageDetails.orderID, items }
    pushDataLayerEvent('purchase', { event: 'purchase', ecommerce })
  }

  return function reportSuccess(purchase: Purchase): void {
    window.scrollTo(0, 0)
    const { pathname, search } = window.location
    if (new URLSearchParams(search).get('context') === 'success') return

    // Example: "?a=1" becomes "?a=1&context=success", and an empty query becomes
    // "?context=success".
    const address = `${pathname}${search}${search ? '&' : '?'}context=success`
    // Adds `context=success` to the URL. Vue Router reads the URL from `current`, so this field changes, too.
    window.history.pushState({ ...window.history.state, current: address }, '', address)
    void analytics.saveTracking('booking')
    // The URL is already marked at this point, so a second call returns early even while the title
    // is still loading.
    pushEvents(purchase).catch(logFailure)
  }
}

/**
 * `free` takes precedence: a free meeting with an initial price of 200 counts as 0.
 */
const paidFor = ({ bookingAppDetails: meeting }: Booking) => (meeting.free ? 0 : meeting.initialPrice)

const sales: Record<Purchase['kind'], (booking: Booking, title: string) => Record<string, unknown>> = {
  meeting: (booking, title) => ({
    item_category: 'appointment',
    currency: booking.bookingAppDetails.currency,
    value: paidFor(booking),
    price: paidFor(booking),
    item_name: booking.bookingAppDetails.sessionTypeCode,
    item_id: booking.bookingAppDetails.appUUID || booking.appId,
    item_brand: booking.bookingSpecialistDetails.specialist,
    item_variant: title,
  }),
  paidChat: ({ paidChatDetailsSummary: chat, bookingSpecialistDetails }) => ({
    item_category: 'paidChat',
    currency: chat.currency,
    value: chat.value,
    price: chat.value,
    item_name: chat.title,
    item_id: chat.productType,
    item_brand: bookingSpecialistDetails.specialist,
    item_variant: chat.title,
  }),
  voucher: ({ vouchersList, voucherCode }) => {
    // If no voucher in the list has this code, the fields below are undefined, and `pushEvents`
    // reports an empty string as the order's value.
    const voucher = vouchersList.find(({ code }) => code === voucherCode)
    return {
      item_category: 'voucher',
      currency: 'RON',
      value: voucher?.quantity,
      price: voucher?.price,
      item_name: voucher?.name,
      item_id: voucher?.code,
      item_variant: voucher?.description,
    }
  },
}

function thankYouRecord(booking: Booking, appTitle: string) {
  const { appUUID, sessionTypeCode, currency, paymentProvider } = booking.bookingAppDetails
  return {
    event: 'thankYouPage',
    appTitle,
    sessionType: sessionTypeCode,
    specialist: booking.bookingSpecialistDetails.specialist,
    appId: booking.appId || appUUID,
    paymentDetails: {
      price: paidFor(booking),
      currency,
      paymentMethod: paymentProvider,
      credits: { pemix: 0, company: 0 },
    },
  }
}
