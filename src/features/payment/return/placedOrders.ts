import { getLocalStorage } from '@/core/storage'
import type { PaymentTypeCode } from '@/types/booking'

/** What an order's return doesn't say, and what it would have said had it come. */
export interface PlacedOrder {
  payment?: PaymentTypeCode | 'Credits' | ''
  /** What the credits leave. */
  due?: number
  /** By the credit's name: what it pays. */
  credits?: Record<string, number>
  /** The masked number, when the saved card pays. */
  card?: string
  placedAt?: number
  /** Where the payment comes back to. Empty once its outcome is final. */
  returnAddress?: string
}

const KEPT = 20
const minute = 60_000
/** A window may be closed while the card is being charged: before that, "not paid" isn't the last word. */
const TIME_TO_CHARGE = 30 * minute
/** After that, an outcome would be taken for a new purchase's. */
const NEWS_LASTS = 7 * 24 * 60 * minute

/** By the order's id, the newest last. Stored: a result is loaded again, or a phone ends the app behind a bank's. */
function placedOrders(): Map<string, PlacedOrder> {
  try {
    return new Map(JSON.parse(getLocalStorage().getItem('placedOrders') ?? '[]'))
  } catch {
    return new Map()
  }
}

export const placedOrder = (orderID: string) => placedOrders().get(orderID)

/** Adds to what is known of an order. */
export function rememberOrder(orderID: string, news: PlacedOrder): void {
  const orders = placedOrders()
  orders.set(orderID, { placedAt: Date.now(), ...orders.get(orderID), ...news })
  getLocalStorage().setItem('placedOrders', JSON.stringify([...orders].slice(-KEPT)))
}

/** Before a payment begins: its return may never come. The first address counts. */
export function expectReturn(orderID: string, returnAddress: string): void {
  if (placedOrder(orderID)?.returnAddress === undefined) rememberOrder(orderID, { returnAddress })
}

const ageOf = ({ placedAt = 0 }: PlacedOrder = {}) => Date.now() - placedAt

export function noteUnpaid(orderID: string): void {
  if (ageOf(placedOrder(orderID)) > TIME_TO_CHARGE) rememberOrder(orderID, { returnAddress: '' })
}

/** What is sold at a page; on the website it has an address below a language too. A pack is told by its code. */
const goodsAt = (address: string) => address.replace(/^.*?(?=\/booking\/)|[?&](?!code=).*/g, '')

/** A slot that was ordered is an appointment, which has a page of its own. */
const isSoldAt = (page: string, returnAddress: string) =>
  [returnAddress, returnAddress.replace(/slot\/.*appUuid=/, 'app/')].map(goodsAt).includes(goodsAt(page))

/** The last order of what `page` sells, while it may be paid without the buyer's knowing or is under way. */
export const orderWithoutReturn = (page: string) =>
  [...placedOrders()].findLast(
    ([, { returnAddress, ...order }]) =>
      returnAddress && isSoldAt(page, returnAddress) && ageOf(order) < NEWS_LASTS,
  )
