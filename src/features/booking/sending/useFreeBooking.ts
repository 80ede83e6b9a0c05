/*
 * Completes bookings that need no payment page, using the appointment that earlier steps have put
 * into the store. A free meeting is confirmed by the client first, while a company benefit is
 * booked directly. A request can succeed, be refused or end with an unknown outcome. `hasLeft` is
 * asked after the reply, so a late result doesn't change a page that the client has left.
 */
import { useI18n } from 'vue-i18n'
import { askConfirmation } from '@/core/notices/confirmation'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useStore } from '@/store'
import { refusalOf } from '../visit/purchaseDetails'
import { useVisit } from '../visit/useVisit'
import { useBookingMessage } from './useBookingMessage'

/** Books a meeting that costs the client nothing, because it is free or the client's company pays. */
export function useFreeBooking(hasLeft: () => boolean) {
  const { t } = useI18n()
  const { state, dispatch } = useStore()
  const { booking } = state
  const visit = useVisit()
  const message = useBookingMessage(visit.purchase.specialistUrl)

  function confirmFree() {
    // The overlay makes way for the question, and `bookFree` shows it again.
    loadingOverlay.hide()
    return askConfirmation(t('public.specialistSearch.confirmBookMeeting'))
  }

  async function bookFree() {
    const { sessionTypeCode, freeReason } = booking.bookingAppDetails
    const uuid = booking.appId ?? ''
    const bookingMessage = message.text() || undefined
    loadingOverlay.show()
    try {
      await dispatch('booking/completeFreeBooking', {
        uuid,
        sessionTypeCode,
        firstFree: false,
        freeReason,
        bookingMessage,
      })
    } catch (error) {
      // A refusal is a definite answer, so it goes on to the caller. Any other error leaves the
      // outcome open.
      if (refusalOf(error, visit.clinicName)) throw error
      return tellUnanswered(error)
    }
    // Forgotten only after success, so the message is still there for another attempt if the
    // booking fails.
    message.forget()
    notify.success({ text: t('public.specialistSearch.infoAppBooked') })
    if (!hasLeft()) visit.showFreeSuccess()
  }

  async function bookAsBenefit() {
    const { sessionTypeCode: sessionType, freeReason } = booking.bookingAppDetails
    try {
      const { successMessage } = await dispatch('booking/corporateBook', {
        appointmentUUID: booking.appId ?? '',
        sessionType,
        billingMethod: 'PRSN',
        productId: visit.purchase.productId || undefined,
        freeReason,
      })
      notify.success({ text: t('bookingWizard.productBoughtSuccessfully') })
      if (!hasLeft()) visit.showFreeSuccess(successMessage)
    } catch (error) {
      // Unlike in `bookFree`, a refusal ends here and is shown on the page, with a general text if
      // it gives no reason.
      const refusal = refusalOf(error, visit.clinicName)
      if (!refusal) return tellUnanswered(error)
      logFailure(error)
      const subtitle = refusal.text || t('generic.serverError')
      if (!hasLeft()) visit.show('failed', { title: t('bookingWizardV2.paymentFailedCorporate'), subtitle })
    }
  }

  /**
   * After a lost reply or a server error, the meeting may have been booked nevertheless. So the client is told that the
   * outcome isn't known.
   */
  function tellUnanswered(error: unknown): void {
    logFailure(error)
    dismissRequestFailure()
    // Away from the booking page, a permanent notice has to carry the news instead of the page.
    if (hasLeft()) notify.info({ text: t('app.booking.unchecked'), permanent: true })
    else visit.showUnanswered()
  }

  return { confirmFree, bookFree, bookAsBenefit }
}
