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
  /** In place of the context's usual ones. */
  title?: string
  subtitle?: string
}

/** How the booking ended: the page's context, with its title and subtitle. */
export function useOutcome() {
  const { t } = useI18n()
  const route = useRoute()
  const { state, commit, dispatch } = useStore()

  const context = computed(() => state.booking.bookingPageDetails.context || 'setup')
  const isBooked = computed(() => context.value === 'success' || context.value === 'pending')
  const isPaidAtOffice = ref(false)
  /** The payment may have gone through, or still may. */
  const isUndecided = ref(false)
  /** The same of a booking without payment. There is no order to ask about. */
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

  /** Shows what became of the payment that the address names. */
  async function verify(isWanted: () => boolean): Promise<void> {
    const result = await verifyPaymentReturn(route).catch((failure: PaymentFailure) => failure)
    // The menus show what is left of the credit that paid, or that a refused payment gave back.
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
