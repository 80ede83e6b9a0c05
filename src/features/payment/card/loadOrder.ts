/*
 * Loads a card order and works out where the user goes after the payment. The product's type
 * decides the address: packs and premium lead to the order's own `url` or the purchases page, and
 * the other types to pages under `/customer/booking`. If a request fails, the whole call fails, so
 * the caller gets no incomplete order.
 */
import type { Router } from 'vue-router'
import { isWebAddress } from '@/core/requests/addresses'
import { apiPath, apiQuery } from '@/core/requests/apiPath'
import type { AppStore } from '@/store'
import { get } from '@/core/requests/services'
import type { PaymentOrderDetails } from '@/types/paymentOrder'

export interface CardOrder extends PaymentOrderDetails {
  currency?: string
  /** The page that opens after the payment. */
  returnAddress: string
}

/**
 * Loads the order with everything that its summary and `returnAddress` need, so that nothing can fail after the
 * payment.
 */
export async function loadOrder(orderId: string, store: AppStore, router: Router): Promise<CardOrder> {
  const params = { orderID: orderId, withoutRedirect: true }
  const { obj: order } = await get<{ obj: PaymentOrderDetails }>('PEMIX', '/bookings', { params })
  const { productType, productId, productCurrency, url } = order
  const query = { rediFrom: 'stripe', orderId }
  const backTo = (path: string, appUuid?: string) =>
    `/customer/booking${path}${apiQuery({ ...query, appUuid })}`

  if (productType === 'PACK' || productType === 'PREM') {
    const purchases = { name: 'prov-pemixStoreInvoices', query: { ...query, purchase: productType } }
    // The order's `url` is used unchanged, without `rediFrom` and `orderId`.
    const returnAddress = url && isWebAddress(url) ? url : router.resolve(purchases).href
    return { ...order, currency: productCurrency, returnAddress }
  }
  if (productType === 'VOUCHER') {
    return { ...order, currency: productCurrency, returnAddress: backTo(apiPath`/voucher/${productId}`) }
  }
  if (productType === 'PAID_CHAT') {
    // The request for the chat's details needs the profile and the product name from this summary,
    // so the two run one after the other.
    const summary = await store.dispatch('booking/getProductSummary', { orderId })
    const { profileId: profileID = '', productType: productName = '' } = summary
    const chat = await store.dispatch('booking/getPaidChatDetails', { details: { profileID, productName } })
    const path = apiPath`/${chat.providerUrl ?? ''}/paidChat/${productName}/${chat.providerId ?? ''}`
    return { ...order, currency: chat.currency?.toUpperCase(), returnAddress: backTo(path) }
  }
  // Types that match none of the cases above are treated as meetings, with `productId` as the
  // meeting's id.
  const meeting = await store.dispatch('booking/getExtendedAppDetails', { appId: productId })
  const path = apiPath`/${meeting.providerUrl ?? ''}/app/${meeting.appUUID ?? ''}`
  return { ...order, currency: meeting.currency?.toUpperCase(), returnAddress: backTo(path, meeting.appUUID) }
}
