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

/** Free meetings to give away, or months of premium access. */
export type PackItem = { code: string; description: string } & (
  { kind: 'PACK'; meetings: number } | { kind: 'PREM'; months: number }
)

export const isPack = (item: Item): item is PackItem => item.kind === 'PACK' || item.kind === 'PREM'

/**
 * "open" until the buyer has done her part, "pending" while the money is under way, and "completed" once she has what
 * she ordered: paid, or with cash to be paid at the office.
 */
export type OrderStatus = 'open' | 'pending' | 'completed' | 'failed' | 'replaced' | 'refunded'

export interface Order {
  id: string
  buyerId: number
  item: Item
  title: string
  price: number
  currency: string
  /** They are out of the wallet while the order is pending or completed. */
  credits: { name: string; value: number }[]
  payment: PaymentTypeCode
  provider: CardProvider
  /** With a transfer: the stored file. With "Full": the method's name. */
  proofId?: number
  externalMethod?: string
  billingMethod: BillingMethod
  /** As they were when she ordered. */
  billedTo?: PersonBillingDetails | LegalBillingDetails
  status: OrderStatus
  /** Why the last try at paying has failed. */
  failure?: LocaleText
  /** The provider knows the order by it. */
  secret: string
  /** The buyer wants the card to be kept; the kept card pays. */
  keepsCard?: boolean
  savedCard?: string
  createdAt: number
  completedAt?: number
}

/** What the credits leave. */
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
    ro: 'Întâlnirea a fost anulată și rambursată.',
  },
  credit: { en: 'Your credit no longer covers this order.', ro: 'Creditul nu mai acoperă această comandă.' },
  split: {
    en: 'This much credit can’t be used for this purchase.',
    ro: 'Nu puteți folosi atât credit pentru această achiziție.',
  },
  replaced: { en: 'A newer order has replaced this one.', ro: 'O comandă mai nouă a înlocuit-o pe aceasta.' },
} satisfies Record<string, LocaleText>
