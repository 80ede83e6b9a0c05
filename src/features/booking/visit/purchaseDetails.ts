import { anyErrorBody, isRefusal, statedReason } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import type { AppStore } from '@/store'
import type { Purchase } from './purchase'

/**
 * Stores what the client wants to buy. If the client has chosen another time, this also removes the id of the previous
 * appointment.
 */
export function storePurchase({ commit }: AppStore, purchase: Purchase): void {
  commit('booking/setAppId', purchase.appId || undefined)
  commit('booking/setProfileId', purchase.profileId)
  commit('booking/setPaidChatProduct', purchase.paidChatProduct)
  commit('booking/setVoucherCode', purchase.voucherCode)
}

/** Loads the price and the other details of what the client wants to buy. */
export async function loadOffer({ state, dispatch }: AppStore, purchase: Purchase): Promise<unknown> {
  const { kind, appId, slotStart, specialistUrl, profileId, paidChatProduct, voucherCode } = purchase
  const { isLoggedIn } = state.userInfo
  if (kind === 'voucher') {
    return isLoggedIn && dispatch('booking/getVoucherWizardDetails', { productName: voucherCode })
  }
  if (kind === 'paidChat') {
    const details = { profileID: profileId, productName: paidChatProduct }
    return dispatch('booking/getPaidChatDetails', { details, bookingPreview: !isLoggedIn })
  }
  return appId
    ? dispatch('booking/getAppDetails', { appId })
    : dispatch('booking/getSlotDetails', { slotStart, pemixUrl: specialistUrl })
}

/** Loads the details that the page shows after an order. */
export async function loadOrdered(store: AppStore, purchase: Purchase): Promise<unknown> {
  if (purchase.kind === 'meeting') return loadOffer(store, purchase)
  const orderId = store.state.booking.bookingPageDetails.orderID
  return purchase.kind === 'paidChat' && store.dispatch('booking/getProductSummary', { orderId })
}

/** Returns why the back end has refused a request, or undefined after a lost reply or a server error. */
export function refusalOf(error: unknown, clinicName: string) {
  const body = anyErrorBody(error)
  const { errorCode, translationKey } = body
  if (!isRefusal(body) && !errorCode && !translationKey) return undefined

  const { t, te } = getI18n()
  const message = statedReason(body) ?? ''
  return {
    text: translationKey && te(translationKey, 'en') ? t(translationKey, { clinicName }) : message,
    isForSubscribers: translationKey === 'appointments.appointmentForSubscriberOnly',
  }
}
