import { loadingOverlay } from '@/core/notices/loadingOverlay'
import type { NavigationRequest, PemixRoute } from './pemixRoute'
import { getI18n, getStore } from '@/core/sharedInstances'

/** What the client wants to book: an appointment, a free slot, a paid chat or a voucher. */
export interface BookingChoice {
  idApp?: string
  /** Epoch milliseconds. */
  slotStart?: number | string
  /** The code of the paid chat, such as "WEEK". */
  chatProductName?: string
  voucherCode?: string
  /** The last part of the URL of the specialist's profile. */
  pemixUrl?: string
  /** The specialist's `profileID`, for a paid chat. */
  specialistId?: number
  /** The id of a partner company's product, if the client books through one. */
  productId?: number | string
}

/** Opens the booking page for the client's choice, such as an appointment or a voucher. */
export function startBooking(pemixRoute: PemixRoute, choice: BookingChoice): void {
  const { idApp, chatProductName, voucherCode, pemixUrl, specialistId } = choice
  const { commit } = getStore()
  commit('booking/resetState', getI18n())
  if (chatProductName) {
    commit('booking/setPaidChatProduct', chatProductName)
    commit('booking/setProfileId', specialistId ?? '')
  } else if (voucherCode) {
    commit('booking/setVoucherCode', voucherCode)
  } else {
    if (idApp) commit('booking/setAppId', idApp)
    if (pemixUrl) commit('booking/setProviderUrl', pemixUrl)
  }

  loadingOverlay.hide()
  const page = bookingPage(choice)
  if (page) pemixRoute(page)
}

function bookingPage(choice: BookingChoice): NavigationRequest | undefined {
  const { idApp, slotStart, chatProductName, voucherCode, specialistId, productId } = choice
  const specialistUrl = choice.pemixUrl
  const product = productId ? { productId } : {}
  if (idApp) return { name: 'bookingWizard', params: { ...product, specialistUrl, appId: idApp } }
  if (slotStart) return { name: 'bookingWizardSlot', params: { ...product, specialistUrl, slotStart } }
  if (chatProductName) {
    const params = { ...product, paidChatProduct: chatProductName, profileId: specialistId, specialistUrl }
    return { name: 'bookingWizardChat', params }
  }
  if (voucherCode) return { name: 'bookingWizardVoucher', params: { ...product, voucherCode } }
}
