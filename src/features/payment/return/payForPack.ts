import type { Router } from 'vue-router'
import { isWebsite } from '@/core/build'
import { nameInOwnArea } from '@/core/navigation/pemixRoute'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { apiQuery } from '@/core/requests/apiPath'
import { optional, post } from '@/core/requests/services'
import type { PlatformStorePurchaseRow } from '@/types/invoiceRows'
import { goToReturn } from './goToReturn'
import { showMissedOutcome } from './lostReturn'
import { payInThePage, payInWindow } from './paymentPage'
import { placedOrder, rememberOrder, rememberReturnAddress } from './placedOrders'

const purchaseTypes = { buyPack: 'PACK', buyPrem: 'PREM' }
export type PackKind = keyof typeof purchaseTypes

/**
 * Opens the payment page for a pack, unless an earlier order for it turns out to be paid. After the payment, the list of
 * purchases opens and shows the outcome.
 */
export async function payForPack(
  url: string,
  router: Router,
  kind: PackKind,
  packName: string,
): Promise<void> {
  const { path: shop } = router.currentRoute.value
  const hasLeft = () => router.currentRoute.value.path !== shop
  const { path: purchases } = router.resolve({ name: nameInOwnArea('pemixStoreInvoices') })
  // The pack's code, such as "PCK_START". Each pack needs its own return URL, by which the app later recognises the order.
  const code = new URL(url).searchParams.get('code')
  const at = purchases + apiQuery({ code })
  const returnOf = (orderId: string) =>
    purchases + apiQuery({ code, rediFrom: 'stripe', orderId, purchase: purchaseTypes[kind] })

  async function showEarlierOutcome() {
    const orderId = isWebsite && (await findOrder(packName))
    // Replaces the URL that the card page has stored, because that one may lack the pack's code.
    if (orderId) rememberOrder(orderId, { returnAddress: returnOf(orderId) })
    return !hasLeft() && showMissedOutcome(router, { at })
  }
  const isShown = await loadingOverlay.during(showEarlierOutcome())
  if (isShown || hasLeft()) return

  if (isWebsite) {
    // The order has no id yet, so the time is stored under the pack's name.
    rememberOrder(packName, { placedAt: Date.now() })
    return payInThePage(url)
  }

  // A stored URL stays: if the newest order is for another pack, its outcome mustn't show as this one's.
  const remember = (orderId: string) => rememberReturnAddress(orderId, returnOf(orderId))
  const openedAt = Date.now()
  const query = await payInWindow(url, remember)
  if (query) return goToReturn(router, purchases + query)

  const orders = await optional(() => packsOrdered(openedAt - 60_000))
  if (!orders) return void (await router.push(purchases))
  if (orders[0]) remember(orders[0].id)
  await showMissedOutcome(router, { at })
}

/**
 * On the website, the payment page takes the app's place, and the way back can fail. If the user has left for the payment
 * page of this pack in the last half hour, this looks for her order. Resolves with undefined if she has seen its outcome.
 */
async function findOrder(packName: string): Promise<string | undefined> {
  const halfAnHourAgo = Date.now() - 30 * 60_000
  if ((placedOrder(packName)?.placedAt ?? 0) < halfAnHourAgo) return
  const orders = await optional(() => packsOrdered(halfAnHourAgo))
  const id = orders?.find(({ product }) => product === packName)?.id
  return id && placedOrder(id)?.returnAddress !== '' ? id : undefined
}

/**
 * Lists the packs that were ordered since `startDate`, the newest first. The app looks for the new order in this list,
 * because the payment provider's page doesn't name it.
 */
async function packsOrdered(startDate: number): Promise<PlatformStorePurchaseRow[]> {
  const period = { startDate, endDate: Date.now() }
  const rows = await post<PlatformStorePurchaseRow[]>('PEMIX_V2', '/specialist/paid-pemix-invoices', period, {
    suppressNotifyErrors: true,
    timeout: 15_000,
  })
  return rows.filter(({ date }) => date >= startDate).sort((a, b) => b.date - a.date)
}
