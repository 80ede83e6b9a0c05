import { optional, post } from '@/core/requests/services'
import { getLocalStorage } from '@/core/storage'
import type { PlatformStorePurchaseRow } from '@/types/invoiceRows'
import { minute, placedOrder, rememberOrder, TIME_TO_CHARGE } from './placedOrders'

/**
 * Lists the packs that were ordered since `startDate`, the newest first. The app looks for the new order in this list,
 * because the payment provider's page doesn't name it.
 */
export async function packsOrdered(startDate: number): Promise<PlatformStorePurchaseRow[]> {
  const period = { startDate, endDate: Date.now() }
  const rows = await post<PlatformStorePurchaseRow[]>('PEMIX_V2', '/specialist/paid-pemix-invoices', period, {
    suppressNotifyErrors: true,
    timeout: 15_000,
  })
  return rows.filter(({ date }) => date >= startDate).sort((a, b) => b.date - a.date)
}

/** The last payment of a pack for which the user has left the website. */
interface PackPayment {
  /** The URL of the page that shows whether the payment worked, without the order's id. It is "" once the id is known. */
  returnAddress: string
  /** The order isn't older than this. */
  since: number
}

const lastPayment = () => getLocalStorage().getJson<PackPayment>('packPayment')
const storePayment = (payment: PackPayment) =>
  getLocalStorage().setItem('packPayment', JSON.stringify(payment))

/** Call this before the website leaves for the payment page of a pack. */
export function rememberPackPayment(returnAddress: string): void {
  // The back end's clock may be slower than this device's.
  storePayment({ returnAddress, since: Math.max(Date.now() - minute, lastPayment()?.since ?? 0) })
}

/**
 * Finds out which order belongs to the last payment of a pack, and stores its id. The website doesn't know the order yet
 * if the way back from the payment page has failed, for example without a connection.
 */
export async function findLastPack(): Promise<void> {
  const { returnAddress, since } = lastPayment() ?? { since: 0 }
  if (!returnAddress || Date.now() - since > TIME_TO_CHARGE) return
  const orders = (await optional(() => packsOrdered(since))) ?? []
  const [newest] = orders
  if (!newest) return
  // The user has left the website for the first order. Later ones may be for other packs, bought on another device.
  const { id } = orders.find(({ product }) => product === orders.at(-1)?.product) ?? newest
  if (placedOrder(id)?.returnAddress !== '')
    rememberOrder(id, { returnAddress: `${returnAddress}&orderId=${encodeURIComponent(id)}` })
  storePayment({ returnAddress: '', since: newest.date + 1 })
}
