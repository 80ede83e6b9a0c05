import { getSessionStorage } from '@/core/storage'
import type { PaymentTypeCode } from '@/types/booking'

/** How an order is paid, of which its return says nothing. */
export interface PlacedOrder {
  payment: PaymentTypeCode | 'Credits' | ''
  /** What the credits leave. */
  due: number
  /** The masked number, when the saved card pays. */
  card?: string
}

/** By the order's id. Stored, so that a result that is loaded again still says the same. */
function placedOrders(): Map<string, PlacedOrder> {
  try {
    return new Map(JSON.parse(getSessionStorage().getItem('placedOrders') ?? '[]'))
  } catch {
    return new Map()
  }
}

export const placedOrder = (orderID: string) => placedOrders().get(orderID)

export function rememberOrder(orderID: string, order: PlacedOrder): void {
  getSessionStorage().setItem('placedOrders', JSON.stringify([...placedOrders().set(orderID, order)]))
}
