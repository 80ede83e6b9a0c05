import { computed, reactive } from 'vue'
import { roundToCents } from '@/core/formats/money'
import { useStore } from '@/store'
import type { BookingAppDetails, PaidChatDetails, VoucherDetails } from '@/types/booking'
import { useVisit } from '../visit/useVisit'

/** The smallest amount that a card can pay, in RON. */
const LEAST_BY_CARD = 2

/** Computes the price of the meeting, paid chat or voucher that the client wants to buy. */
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
  /** The price before credits are subtracted. It can depend on whether a person or a company pays. */
  const subtotal = computed(() => {
    const { prices, initialPrice = 0 } = details.value
    return visit.purchase.kind === 'meeting' ? initialPrice : (prices?.[billingMethod.value] ?? initialPrice)
  })
  const currency = computed(() => details.value.currency?.toUpperCase() || 'RON')
  const takesCredits = computed(() => currency.value === 'RON' && visit.purchase.kind !== 'voucher')
  const total = computed(() => roundToCents(subtotal.value - booking.usedCredits))
  /** True if the credits leave an amount that is too small for a card payment. */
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
