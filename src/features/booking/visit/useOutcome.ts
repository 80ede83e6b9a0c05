import { computed, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { logFailure } from '@/core/notices/tellFailure'
import { PaymentFailure, verifyPaymentReturn } from '@/features/payment'
import { useStore } from '@/store'
import type { BookingContext, BookingPageDetails } from '@/types/booking'

interface Outcome extends Partial<
  Pick<BookingPageDetails, 'orderID' | 'appointmentWithIssues' | 'failedReason'>
> {
  /** `title` and `subtitle` replace the usual texts for this outcome. */
  title?: string
  subtitle?: string
}

/** The outcome of the booking, with the title and subtitle that the page shows for it. */
export function useOutcome() {
  const { t } = useI18n()
  const route = useRoute()
  const { state, commit, dispatch } = useStore()

  const context = computed(() => state.booking.bookingPageDetails.context || 'setup')
  const isBooked = computed(() => context.value === 'success' || context.value === 'pending')
  const isPaidAtOffice = ref(false)
  /** True if the app doesn't know whether the payment has worked. */
  const isUndecided = ref(false)
  /** True if a booking without payment got no reply or a server error, so it may have worked or not. */
  const unanswered = ref(false)

  function show(context: BookingContext, { title, subtitle, ...rest }: Outcome = {}): void {
    const { titles, subtitles, ...page } = state.booking.bookingPageDetails
    commit('booking/setBookingPageDetails', {
      ...page,
      ...rest,
      context,
      titles: { ...titles, [context]: title ?? titles[context] },
      subtitles: { ...subtitles, [context]: subtitle ?? subtitles[context] },
    })
  }

  function showUnanswered(): void {
    unanswered.value = true
    show('failed', { title: t('app.booking.uncheckedTitle'), subtitle: t('app.booking.unchecked') })
  }

  /** Checks the outcome of the payment that the URL names, and shows it. */
  async function verify(isWanted: () => boolean): Promise<void> {
    const result = await verifyPaymentReturn(route).catch((failure: PaymentFailure) => failure)
    // The payment may have used credit or given it back, so the balance in the menus is loaded again.
    if (result) dispatch('userCredits/getUserCredits', { ignorePromise: true }).catch(logFailure)
    if (!result || !isWanted()) return

    const { orderID } = result
    isUndecided.value = result instanceof PaymentFailure && result.isUndecided
    if (result instanceof PaymentFailure) {
      show(result.code === 'processing' ? 'pending' : 'failed', { orderID, subtitle: result.errorMessage })
    } else if (result.code !== 'success') show('pending', { orderID, subtitle: result.pendingMessage })
    else {
      isPaidAtOffice.value = result.isPaidAtOffice
      show('success', {
        orderID,
        subtitle: result.isPaidAtOffice ? t('bookingWizardV2.payAtTheOffice') : undefined,
      })
    }
  }

  function forget(): void {
    isPaidAtOffice.value = false
    isUndecided.value = false
    unanswered.value = false
  }

  return {
    context,
    isBooked,
    isPaidAtOffice,
    isUndecided,
    unanswered,
    show,
    showUnanswered,
    verify,
    forget,
  }
}
