import { getLocalStorage } from '@/core/storage'
import type { PaymentTypeCode } from '@/types/booking'

/** The details of an order that the app stores on the device, so that it can show them after the payment. */
export interface PlacedOrder {
  payment?: PaymentTypeCode | 'Credits' | ''
  /** The amount that is left to pay after credits. */
  due?: number
  /** The amount that each credit pays, by the credit's name. */
  credits?: Record<string, number>
  /** The masked card number, if the client pays with a saved card. */
  card?: string
  placedAt?: number
  /** The URL of the page that shows whether the payment worked. It is "" if there is nothing left to show. */
  returnAddress?: string
}

const KEPT = 20
const minute = 60_000
/** An order that is still unpaid after this time isn't checked again. Until then, the card may still be charged. */
const TIME_TO_CHARGE = 30 * minute
/** After a week, a notice about an old payment would only confuse the user. */
const MAX_ORDER_AGE = 7 * 24 * 60 * minute

/**
 * Returns the latest orders by id, the newest last. They are kept in local storage, because phones may close the app
 * while the user confirms the payment in a bank's app.
 */
const placedOrders = () => new Map(getLocalStorage().getJson<[string, PlacedOrder][]>('placedOrders'))

export const placedOrder = (orderID: string) => placedOrders().get(orderID)

/** Stores an order, or adds details to a stored one. */
export function rememberOrder(orderID: string, news: PlacedOrder): void {
  const orders = placedOrders()
  orders.set(orderID, { placedAt: Date.now(), ...orders.get(orderID), ...news })
  getLocalStorage().setItem('placedOrders', JSON.stringify([...orders].slice(-KEPT)))
}

/**
 * Stores the URL of the page that shows whether the payment worked. If the user closes the payment page too early, the
 * app opens this URL later. An order keeps the URL that it already has, even if it is "".
 */
export function rememberReturnAddress(orderID: string, returnAddress: string): void {
  if (placedOrder(orderID)?.returnAddress === undefined) rememberOrder(orderID, { returnAddress })
}

const ageOf = ({ placedAt = 0 }: PlacedOrder) => Date.now() - placedAt

/** Ends the search for an order's outcome. Does nothing while the card can still be charged. */
export function markUnpaid(orderID: string): void {
  const order = placedOrder(orderID)
  if (order && ageOf(order) > TIME_TO_CHARGE) rememberOrder(orderID, { returnAddress: '' })
}

/**
 * Returns the part of a URL that identifies the purchase, such as "/booking/ana/app/7" or
 * "/provider/invoices/pemix-store?code=PCK_START".
 */
const purchaseAt = (address: string) => address.replace(/^.*?(?=\/booking\/)|[?&](?!code=).*/g, '')

/**
 * Whether both URLs belong to the same purchase, such as "/booking/ana/app/7" and
 * "/booking/ana/slot/1767225600000?appUuid=7".
 */
const isSoldAt = (page: string, returnAddress: string) =>
  [returnAddress, returnAddress.replace(/slot\/.*appUuid=/, 'app/')]
    .map(purchaseAt)
    .includes(purchaseAt(page))

/** Returns the latest order for the purchase on `page` that is less than a week old and has no final outcome yet. */
export const lastOpenOrder = (page: string) =>
  [...placedOrders()].findLast(
    ([, { returnAddress, ...order }]) =>
      returnAddress && isSoldAt(page, returnAddress) && ageOf(order) < MAX_ORDER_AGE,
  )
