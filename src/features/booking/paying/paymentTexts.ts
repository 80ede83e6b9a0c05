/*
 * Maps payment types to translation keys; `Record` makes a missing type a compile error.
 */
import type { PaymentTypeCode } from '@/types/booking'

export const paymentTexts: Record<PaymentTypeCode, string> = {
  Card: 'bookingWizardV2.paymentTypes.card',
  Cash: 'bookingWizardV2.paymentTypes.cash',
  DirectTransfer: 'bookingWizardV2.paymentTypes.directtransfer',
  Full: 'app.payment.full',
}
