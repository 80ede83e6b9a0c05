/*
 * Turns the booking state and the price into what the booking steps send or keep: the order form,
 * the record of how the order is paid, and the URLs that lead to the payment and back. The
 * functions only read the state. The record and the check for missing card details share one rule
 * for when the saved card pays, so they can't disagree.
 */
import { config } from '@/core/config'
import { apiQuery } from '@/core/requests/apiPath'
import type { PlacedOrder } from '@/features/payment'
import type { AppStore } from '@/store'
import type { BillingMethod } from '@/types/booking'
import type { Price } from '../paying/usePrice'

type Booking = AppStore['state']['booking']

export function orderForm(booking: Booking, price: Price, productId: string, proof: File | null): FormData {
  const { appId, selectedPaymentType: payment, lastGood, creditEntry, externalPayMethod } = booking
  const { details, billingMethod } = price
  const form = new FormData()

  if (appId) form.append('appID', appId)
  if (details.saleID) form.append('saleID', String(details.saleID))
  if (productId) form.append('corporateProductId', productId)
  form.append('billingMethod', billingMethod)
  form.append('sessionType', (appId ? details.sessionTypeCode : details.sessionType) ?? '')
  form.append('payment', payment)

  // The first external method is sent with the value 1. Returning here keeps the amounts in
  // `lastGood` and the proof out of the form.
  if (payment === 'Full') {
    form.append('creditsConsumed', '0')
    form.append('externalPayMethod', JSON.stringify({ ...externalPayMethod[0], value: 1 }))
    return form
  }
  // With { Pemix: 50, A: 0, B: 20 }, the form gets `creditsConsumed` 50 and one `externalCredit`,
  // the entry of B with the value 20. Several external credits repeat the same field name.
  for (const [name, value] of Object.entries(lastGood).filter(([, amount]) => amount > 0)) {
    if (name === 'Pemix') form.append('creditsConsumed', String(value))
    else form.append('externalCredit', JSON.stringify({ ...creditEntry[name], value }))
  }
  if (payment === 'DirectTransfer' && proof) form.append('uploadPayment', proof)
  return form
}

const savedCard = ({ useLastCard, bookingClientDetails }: Booking) =>
  useLastCard === 'useLastCard' && bookingClientDetails.panMasked

/** Returns the masked number of the saved card, or undefined if the client pays in another way. */
function chargedCard(booking: Booking, { details, total }: Price): string | undefined {
  const keepsCards = ['MBP', 'mobilpay'].includes(details.paymentProvider ?? '')
  // If credits cover the whole total, no card is charged, even if 'Card' is still selected.
  const paysByCard = booking.selectedPaymentType === 'Card' && total > 0
  return (
    (paysByCard && keepsCards && booking.bookingClientDetails.payFaster && savedCard(booking)) || undefined
  )
}

export const paymentOf = (booking: Booking, price: Price): PlacedOrder => ({
  payment: price.total > 0 ? booking.selectedPaymentType : 'Credits',
  due: price.total,
  credits: booking.lastGood,
  card: chargedCard(booking, price),
})

/** Builds the URL that leads from the payment back to the booking page at `path`. */
export function returnOf(orderId: string, { payment }: PlacedOrder, path: string, appUuid?: string): string {
  // Every payment except a bank transfer returns as 'stripe', even cash, which `offpay` then tells
  // apart.
  const rediFrom = payment === 'DirectTransfer' ? 'directtransfer' : 'stripe'
  const offpay = payment === 'Cash' ? 'y' : undefined
  return path + apiQuery({ rediFrom, orderId, appUuid, offpay })
}

/** The payment provider charges a saved card only if it gets the client's address and phone number. */
export function savedCardLacksDetails(booking: Booking, price: Price): boolean {
  if (!chargedCard(booking, price)) return false

  const { personDetails, companyDetails } = booking.bookingClientDetails
  // The details are read by position, so these indexes must follow the order of the lists. If the
  // list is missing, both values are undefined and count as lacking.
  const [address, phone] =
    price.billingMethod === 'LGL'
      ? [companyDetails?.[4], companyDetails?.[10]]
      : [personDetails?.[2], personDetails?.[7]]
  return !address || !phone
}

export function paymentAddress(booking: Booking, orderID: string, langCode: string): string {
  // Without a chosen saved card, the query carries the text 'null'.
  const pm = savedCard(booking) || 'null'
  const pf = booking.bookingClientDetails.payFaster || 'null'
  return `${config.WEBSITE_BASE_PATH}/rest/bookings${apiQuery({ orderID, pm, pf, langCode })}`
}

export function voucherAddress(code: string, billingType: BillingMethod, buyForMe: boolean): string {
  const query = apiQuery({ product: 'VOUCHER', code, billingType, buyForMe })
  return `${config.WEBSITE_BASE_PATH}/rest/v2/store/payProduct${query}`
}
