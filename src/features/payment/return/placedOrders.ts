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
  /** Where the payment comes back to. Empty once its outcome is final and has been shown. */
  returnAddress?: string
  /** The back end has been asked what became of the payment. */
  isChecked?: boolean
}

const KEPT = 20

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
  orders.set(orderID, { ...orders.get(orderID), ...news })
  getLocalStorage().setItem('placedOrders', JSON.stringify([...orders].slice(-KEPT)))
}

/** Before a payment begins: its return may never come. The first address counts. */
export function expectReturn(orderID: string, returnAddress: string): void {
  if (placedOrder(orderID)?.returnAddress === undefined) rememberOrder(orderID, { returnAddress })
}

/** One that isn't final is asked for again before the same is paid anew. */
export const noteOutcome = (orderID: string, isFinal: boolean) =>
  rememberOrder(orderID, isFinal ? { returnAddress: '' } : { isChecked: true })

/** What is sold at a page; on the website it has an address below a language too. */
const goodsAt = (address: string) => address.replace(/^.*?(?=\/booking\/)|\?.*/g, '')

/** The last order that may be paid without the buyer's knowing: any at first, then only one for what `path` sells. */
export const orderWithoutReturn = (path: string) =>
  [...placedOrders()].findLast(
    ([, { returnAddress, isChecked }]) =>
      returnAddress && (!isChecked || goodsAt(returnAddress) === goodsAt(path)),
  )
