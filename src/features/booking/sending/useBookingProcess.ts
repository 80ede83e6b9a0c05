import { onBeforeUnmount } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute, useRouter } from 'vue-router'
import { hint } from '@/core/notices/hint'
import { invalidEmailNotify } from '@/core/notices/invalidEmail'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { logFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useSending } from '@/core/requests/useSending'
import { useBusEvent } from '@/core/useBusEvent'
import {
  dismissPaymentNotices,
  openPaymentInAppBrowser,
  rememberOrder,
  showLostReturn,
} from '@/features/payment'
import { useStore } from '@/store'
import { usePrice } from '../paying/usePrice'
import { loadOffer, refusalOf } from '../visit/purchaseDetails'
import { useVisit } from '../visit/useVisit'
import { firstFailedCheck, type Entries } from './checks'
import { consentsOf } from './consents'
import { goToSection, tellFailedCheck } from './notices'
import { changeOf, offerOf } from './offer'
import {
  orderForm,
  paymentAddress,
  paymentOf,
  returnOf,
  savedCardLacksDetails,
  voucherAddress,
} from './order'
import { useFreeBooking } from './useFreeBooking'

/** A step of a flow. It resolves with false to end the flow, once the client has been told why. */
type Step = () => Promise<unknown>

/** What the main button does. Further presses do nothing until the flow has ended or its payment window is closed. */
export function useBookingProcess(entries: () => Entries) {
  const { t, locale } = useI18n()
  const route = useRoute()
  const router = useRouter()
  const store = useStore()
  const { commit, dispatch } = store
  const { booking } = store.state
  const visit = useVisit()
  const price = usePrice()
  const { isSending, send } = useSending()

  /** Where the button was pressed. Back or a notice may lead elsewhere, and the flow doesn't follow. */
  let pressedAt: string | undefined
  const hasLeft = () => route.path !== pressedAt
  onBeforeUnmount(() => (pressedAt = undefined))
  const { confirmFree, bookFree, bookAsBenefit } = useFreeBooking(hasLeft)
  let orderID = ''

  function flow(): Step[] {
    const { kind } = visit.purchase
    if (kind === 'voucher') return [checkEmail, buyVoucher]
    if (kind === 'paidChat') return [checkOffer, acceptChatTerms, checkEmail, placeOrder, handOver]
    if (visit.isCompanyBenefit) return [acceptTerms, checkOffer, checkEmail, bookAsBenefit]
    if (booking.bookingAppDetails.free) return [acceptTerms, checkOffer, checkEmail, confirmFree, bookFree]
    return [acceptTerms, checkOffer, checkEmail, savePersonalDetails, placeOrder, handOver]
  }

  // Back from the website's payment page can return the form as it was left.
  useBusEvent('reload', () => {
    if (!isSending.value) showLostReturn(router, { isLooking: true }).catch(logFailure)
  })

  const startBookingProcess = () =>
    send(async () => {
      const { bookingAppDetails: meeting, bookingClientDetails: client, selectedPaymentType } = booking
      const { isTooLittleForCard } = price
      const form = { meeting, client, paymentType: selectedPaymentType, isTooLittleForCard }
      const failed = firstFailedCheck({ ...entries(), ...form })
      if (failed) return tellFailedCheck(failed)

      hint.clear()
      dismissPaymentNotices()
      pressedAt = route.path
      loadingOverlay.show()
      try {
        for (const step of [checkLastPayment, ...flow()]) if ((await step()) === false || hasLeft()) return
      } finally {
        loadingOverlay.hide()
      }
    })

  /** The same isn't sold a second time while the first payment may have gone through. */
  const checkLastPayment = async () => !(await showLostReturn(router))

  async function acceptTerms() {
    const { slotStart, specialistUrl: pemixUrl } = visit.purchase
    const listOfTcs = consentsOf(booking.bookingSpecialistDetails).map(({ label }) => t(label))
    try {
      const reply = await dispatch('booking/bookingTerms', {
        appId: booking.appId,
        slotStart,
        pemixUrl,
        listOfTcs,
      })
      if (reply?.appUUID && !hasLeft()) commit('booking/setAppId', reply.appUUID)
    } catch (error) {
      logFailure(error)
      if (hasLeft()) return false
      const refusal = refusalOf(error, visit.clinicName)
      const wasMadeFromSlot = slotStart && booking.appId
      if (refusal && !wasMadeFromSlot) {
        dismissRequestFailure()
        // Says so if the time is taken, and offers others.
        await visit.loadChoice()
        if (visit.choiceStatus === 'loaded')
          hint.notice({ text: refusal.text || t('bookingWizardV2.tryAgainLater') })
        goToSection('meeting-time')
        return false
      }
      // The appointment made from a slot goes when its hold runs out; the next press asks for the slot again.
      if (refusal) commit('booking/setAppId', undefined)
      tellFailedCheck({ text: 'bookingWizardV2.tryAgainLater' })
      return false
    }
  }

  /**
   * The specialist may have changed it since the page was opened. Accepted terms hold a meeting as it is; those of a
   * paid chat come afterwards, since reading it can begin a new sale.
   */
  async function checkOffer() {
    const shown = offerOf(price)
    await loadOffer(store, { ...visit.purchase, appId: booking.appId ?? '' })
    const change = changeOf(shown, offerOf(price))
    if (change && !hasLeft()) tellFailedCheck(change)
    return !change
  }

  async function acceptChatTerms() {
    await dispatch('booking/paidChatTerms', booking.paidChatDetails.saleID ?? '')
  }

  async function checkEmail() {
    const { email } = await dispatch('userInfo/checkIfEmailIsValidated')
    if (email !== null) invalidEmailNotify(email)
    return email === null
  }

  async function savePersonalDetails() {
    await dispatch('booking/saveBookingUserDetails', booking.minimalUserDetails)
  }

  async function placeOrder() {
    const form = orderForm(booking, price, visit.purchase.productId, entries().proof)
    const payment = paymentOf(booking, price)
    const { obj = '', errorMessage } = await dispatch('booking/bookings', form)
    orderID = obj
    if (obj)
      rememberOrder(obj, { ...payment, returnAddress: returnOf(obj, payment, route.path, booking.appId) })
    else hint.notice({ text: errorMessage || t('generic.serverError'), position: 'top' })
    return !!obj
  }

  async function handOver() {
    if (!savedCardLacksDetails(booking, price)) return pay(paymentAddress(booking, orderID, locale.value))
    tellFailedCheck({ text: 'bookingWizard.payFasterMandatoryFields', at: 'billing-section' })
  }

  function buyVoucher() {
    const { buyForMe } = entries()
    // For Back from the website's payment page, which loads this one anew.
    history.replaceState({ ...history.state, buyForMe }, '')
    return pay(voucherAddress(booking.voucherCode, price.billingMethod, buyForMe))
  }

  function pay(address: string) {
    loadingOverlay.hide()
    return openPaymentInAppBrowser(address, router)
  }

  return { isSending, startBookingProcess }
}
