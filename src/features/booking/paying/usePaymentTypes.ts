import { computed, reactive, ref, watch, watchSyncEffect } from 'vue'
import { fetchCatalogsAsDDL } from '@/core/catalogs'
import { logFailure } from '@/core/notices/tellFailure'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { PaymentTypeCode } from '@/types/booking'
import { useVisit } from '../visit/useVisit'
import { usePrice } from './usePrice'

/** The ways to pay for what the client is booking. If the selected one is no longer offered, the card is selected. */
export function usePaymentTypes() {
  const { state, commit, dispatch } = useStore()
  const { booking } = state
  const visit = useVisit()
  const price = usePrice()

  const catalog = useLoad(async () => {
    const reply = await fetchCatalogsAsDDL<'PaymentType', { code: PaymentTypeCode }>(['PaymentType'])
    return reply.PaymentType.map(({ code }) => code)
  })

  const isAppointment = computed(() => !!visit.purchase.appId)
  async function loadExternalMethods(): Promise<void> {
    const { providerUserId } = booking.bookingSpecialistDetails
    if (!isAppointment.value || !providerUserId) return
    await dispatch('booking/getPaymentMethods', providerUserId).catch(logFailure)
  }
  watch(isAppointment, loadExternalMethods, { immediate: true })

  const offered = computed(() => {
    const { sessionTypeCode, transferBankAccounts } = booking.bookingAppDetails
    const isAllowed: Record<PaymentTypeCode, unknown> = {
      Card: true,
      Cash: booking.bookingSpecialistDetails.allowOfficePayment && sessionTypeCode === 'Offline',
      DirectTransfer: price.currency === 'RON' && transferBankAccounts?.length,
      Full: isAppointment.value && booking.externalPayMethod.length,
    }
    if (!catalog.reply) return []
    // The catalog doesn't contain "Full", which only some specialists offer. So it is added here.
    const codes = new Set<PaymentTypeCode>([...catalog.reply, 'Full'])
    return [...codes].filter((code) => isAllowed[code])
  })

  // The store already has a value if the client has chosen another way to pay after a failed payment.
  const wanted = ref(booking.selectedPaymentType)
  const chosen = computed({
    get: () =>
      offered.value.find((code) => code === wanted.value) ??
      offered.value.find((code) => code === 'Card' || offered.value.length === 1) ??
      '',
    set: (code) => (wanted.value = code),
  })
  watchSyncEffect(() => commit('booking/setSelectedPaymentType', chosen.value))

  return reactive({ catalog, offered, chosen })
}
