import { getCurrentScope } from 'vue'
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
  showMissedOutcome,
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

/** A step of the booking. If it resolves with false, the booking stops. The client has then been told why. */
type Step = () => Promise<unknown>

/** Provides a function that books what the client has chosen. While it is running, further calls do nothing. */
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

  /** The path on which the booking started. If the client opens another page meanwhile, the booking stops. */
  let startPath = ''
  const scope = getCurrentScope()!
  const hasLeft = () => !scope.active || route.path !== startPath
  const { confirmFree, bookFree, bookAsBenefit } = useFreeBooking(hasLeft)
  let orderID = ''

  function flow(): Step[] {
    const { kind } = visit.purchase
    if (kind === 'voucher') return [checkEmail, buyVoucher]
    // `checkOffer` loads the `saleID` that `acceptChatTerms` needs.
    if (kind === 'paidChat') return [checkOffer, acceptChatTerms, checkEmail, placeOrder, handOver]
    // `acceptTerms` comes first because it reserves the meeting. After that, the price can't change any more.
    if (visit.isCompanyBenefit) return [acceptTerms, checkOffer, checkEmail, bookAsBenefit]
    if (booking.bookingAppDetails.free) return [acceptTerms, checkOffer, checkEmail, confirmFree, bookFree]
    return [acceptTerms, checkOffer, checkEmail, savePersonalDetails, placeOrder, handOver]
  }

  // When the client returns from the payment page with the Back button, the app emits "reload". Then the outcome of the
  // payment is shown.
  useBusEvent('reload', () => {
    if (!isSending.value) showMissedOutcome(router, { isLooking: true }).catch(logFailure)
  })

  const startBookingProcess = () =>
    send(async () => {
      const { bookingAppDetails: meeting, bookingClientDetails: client, selectedPaymentType } = booking
      const { isTooLittleForCard, total } = price
      const form = { meeting, client, paymentType: selectedPaymentType, isTooLittleForCard, total }
      const failed = firstFailedCheck({ ...entries(), ...form, proof: visit.proof })
      if (failed) return tellFailedCheck(failed)

      dismissPaymentNotices()
      startPath = route.path
      loadingOverlay.show()
      try {
        for (const step of [checkLastPayment, ...flow()]) if ((await step()) === false || hasLeft()) return
      } finally {
        loadingOverlay.hide()
      }
    })

  /** Resolves with false if an earlier payment for the same purchase may have worked. Its outcome is then shown. */
  const checkLastPayment = async () => !(await showMissedOutcome(router))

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
        // If the time has been taken meanwhile, this call tells the client and offers other times.
        await visit.loadChoice()
        if (visit.choiceStatus === 'loaded')
          hint.notice({ text: refusal.text || t('bookingWizardV2.tryAgainLater') })
        goToSection('meeting-time')
        return false
      }
      // The reservation may have expired. Without an `appId`, the client's next attempt makes a new reservation.
      if (refusal) {
        dismissRequestFailure()
        commit('booking/setAppId', undefined)
      }
      tellFailedCheck({ text: 'bookingWizardV2.tryAgainLater' })
      return false
    }
  }

  /** Loads the price, time and place again. If they have changed, the booking stops and the client is told. */
  async function checkOffer() {
    const shown = offerOf(price)
    try {
      await loadOffer(store, { ...visit.purchase, appId: booking.appId ?? '' })
    } catch (error) {
      if (!booking.appId) throw error
      // `acceptTerms` has just reserved the meeting. If the back end keeps several copies of its data, the one that
      // answers may still lack the meeting. It then still has the free time, with its price.
      dismissRequestFailure()
      await loadOffer(store, visit.purchase).catch(dismissRequestFailure)
    }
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
    // Loaded again, because the client may have changed them elsewhere since this page was opened.
    await dispatch('booking/saveBookingUserDetails', await dispatch('booking/getFreeMeetingUserDetails'))
  }

  async function placeOrder() {
    const form = orderForm(booking, price, visit.purchase.productId, visit.proof)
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
    const { buyForMe } = visit
    // If the client presses Back on the website's payment page, this page is loaded again. It then reads `buyForMe`
    // from the history's state.
    history.replaceState({ ...history.state, buyForMe }, '')
    return pay(voucherAddress(booking.voucherCode, price.billingMethod, buyForMe))
  }

  function pay(address: string) {
    loadingOverlay.hide()
    return openPaymentInAppBrowser(address, router)
  }

  return { isSending, startBookingProcess }
}
