import { computed, reactive } from 'vue'
import { roundToCents } from '@/core/formats/money'
import { useStore } from '@/store'
import type { BookingAppDetails, PaidChatDetails, VoucherDetails } from '@/types/booking'
import { useVisit } from '../visit/useVisit'

/** In RON, as all credits are. */
const LEAST_BY_CARD = 2

/** What the route's purchase costs. All sections and the order take their figures from here. */
export function usePrice() {
  const { booking } = useStore().state
  const visit = useVisit()

  const details = computed<BookingAppDetails & PaidChatDetails & VoucherDetails>(() => {
    const { bookingAppDetails: meeting, paidChatDetails: paidChat, voucherDetails: voucher } = booking
    return { meeting, paidChat, voucher }[visit.purchase.kind]
  })
  const billingMethod = computed(
    () =>
      booking.billingMethod ||
      details.value.billingMethod ||
      booking.bookingClientDetails.billingMethod ||
      'PRSN',
  )
  /** A meeting has one price, whoever is billed. */
  const subtotal = computed(() => {
    const { prices, initialPrice = 0 } = details.value
    return visit.purchase.kind === 'meeting' ? initialPrice : (prices?.[billingMethod.value] ?? initialPrice)
  })
  const currency = computed(() => details.value.currency?.toUpperCase() || 'RON')
  const takesCredits = computed(() => currency.value === 'RON' && visit.purchase.kind !== 'voucher')
  const total = computed(() => roundToCents(subtotal.value - booking.usedCredits))
  /** The credits leave something, but less than a card can pay. */
  const isTooLittleForCard = computed(
    () =>
      booking.selectedPaymentType === 'Card' &&
      booking.usedCredits > 0 &&
      total.value > 0 &&
      total.value < LEAST_BY_CARD,
  )

  return reactive({
    details,
    billingMethod,
    subtotal,
    currency,
    takesCredits,
    total,
    isTooLittleForCard,
  })
}

export type Price = ReturnType<typeof usePrice>
