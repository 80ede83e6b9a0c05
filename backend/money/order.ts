import { roundToCents } from '@/core/formats/money'
import type { LegalBillingDetails, PersonBillingDetails } from '@/types/billing'
import type { BillingMethod, PaymentTypeCode } from '@/types/booking'
import type { CardProvider } from '../booking/seed'
import type { LocaleText } from '../server/localeText'
import { Refusal } from '../server/routes'

export type Item =
  | { kind: 'APPOINTMENT'; specialistId: number; meetingId: string }
  | { kind: 'PAID_CHAT'; specialistId: number; product: string; days: number }
  | { kind: 'VOUCHER'; code: string; value: number; isGift: boolean }
  | PackItem

/** A specialist can buy free meetings to give away, or months of premium access. */
export type PackItem = { code: string; description: string } & (
  { kind: 'PACK'; meetings: number } | { kind: 'PREM'; months: number }
)

export const isPack = (item: Item): item is PackItem => item.kind === 'PACK' || item.kind === 'PREM'

/**
 * An order is "open" until the buyer has confirmed the payment, and "pending" while the money is on its way. An order
 * that will be paid in cash at the office is "completed" as soon as the appointment is booked.
 */
export type OrderStatus = 'open' | 'pending' | 'completed' | 'failed' | 'replaced' | 'refunded'

export interface Order {
  id: string
  buyerId: number
  item: Item
  title: string
  price: number
  currency: string
  /**
   * The credits that pay for the order, or for a part of it. They are taken out of the buyer's wallet when the order
   * becomes pending or completed.
   */
  credits: { name: string; value: number }[]
  payment: PaymentTypeCode
  provider: CardProvider
  /** The id of the file with which the buyer proves a bank transfer. */
  proofId?: number
  /** Who pays instead of the buyer, such as "Health insurance". */
  externalMethod?: string
  billingMethod: BillingMethod
  /** The buyer's billing details at the time of the order. */
  billedTo?: PersonBillingDetails | LegalBillingDetails
  status: OrderStatus
  /** Why the last payment failed, or why the order was replaced or refunded. */
  failure?: LocaleText
  /** The key by which the card provider finds the order. */
  secret: string
  /** The buyer wants to save the card for later orders. */
  keepsCard?: boolean
  /** The saved card with which the buyer pays, such as "4****4242". */
  savedCard?: string
  createdAt: number
  completedAt?: number
}

/** The part of the price that the credits don't cover. */
export const amountDue = ({ price, credits }: Pick<Order, 'price' | 'credits'>) =>
  roundToCents(credits.reduce((rest, { value }) => rest - value, price))

export const leastByCard = 2

export const isUnpaid = ({ status }: Order) => status === 'open' || status === 'pending'

export const stillProcessing = () =>
  new Refusal({
    errorCode: -877,
    errorMessage: 'The payment is still being processed.',
    translationKey: 'app.payment.processing',
  })

export const failures = {
  unfinished: { en: 'The payment wasn’t finished.', ro: 'Plata nu a fost finalizată.' },
  declined: { en: 'Your card was declined.', ro: 'Cardul a fost refuzat.' },
  expired: { en: 'Your card is expired.', ro: 'Cardul este expirat.' },
  refused: { en: 'The payment has not arrived.', ro: 'Plata nu a ajuns.' },
  gone: { en: 'The meeting is no longer reserved for you.', ro: 'Întâlnirea nu vă mai este rezervată.' },
  cancelled: {
    en: 'The meeting was cancelled and refunded.',
    ro: 'Întâlnirea a fost anulată, iar banii v-au fost returnați.',
  },
  credit: {
    en: 'Your credit no longer covers this order.',
    ro: 'Banii din portofel nu mai acoperă această comandă.',
  },
  split: {
    en: 'This much credit can’t be used for this purchase.',
    ro: 'Nu puteți folosi atâția bani din portofel pentru această achiziție.',
  },
  replaced: { en: 'A newer order has replaced this one.', ro: 'O comandă mai nouă a înlocuit-o pe aceasta.' },
} satisfies Record<string, LocaleText>
