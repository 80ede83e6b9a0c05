import type { Router } from 'vue-router'
import { isWebsite } from '@/core/build'
import { loadPage } from '@/core/navigation/navigation'
import { nameInOwnArea } from '@/core/navigation/pemixRoute'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { sessionToken } from '@/core/personalData'
import { isOwnAddress } from '@/core/requests/addresses'
import { apiQuery } from '@/core/requests/apiPath'
import { getLocalStorage } from '@/core/storage'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { optional, post } from '@/core/requests/services'
import type { PlatformStorePurchaseRow } from '@/types/invoiceRows'
import { goToReturn } from './goToReturn'
import { showLostReturn } from './lostReturn'
import { dismissOutcome } from './outcomeNotice'
import { expectReturn } from './placedOrders'
import { isPaymentReturn } from './returnQuery'

const purchases = { buyPack: 'PACK', buyPrem: 'PREM' }

/**
 * Shows a payment page of the back end over the app; `url` already has a query. When the provider sends the user back,
 * the window closes and the calling screen (for a pack, the list of purchases) gets the return's query. A window that
 * closes without it leaves the screen as it is, unless the order may be paid.
 * Resolves when the window is gone and that navigation is done.
 */
export async function openPaymentInAppBrowser(
  url: string,
  router: Router,
  kind?: keyof typeof purchases,
): Promise<void> {
  if (!isOwnAddress(url)) throw new Error('Only our own hosts are handed the session')
  if (isWebsite) return payInThePage(new URL(url))
  const { path } = kind
    ? router.resolve({ name: nameInOwnArea('pemixStoreInvoices') })
    : router.currentRoute.value
  const purchase = kind && purchases[kind]
  // All packs come back to one page.
  const code = kind && new URL(url).searchParams.get('code')
  const at = path + apiQuery({ code })
  const expect = (orderId: string) =>
    expectReturn(orderId, path + apiQuery({ code, rediFrom: 'stripe', orderId, purchase }))
  if (kind) {
    const { path: page } = router.currentRoute.value
    const isShown = await loadingOverlay.during(showLostReturn(router, { at }))
    if (isShown || router.currentRoute.value.path !== page) return
  }
  dismissOutcome()

  const openedAt = Date.now()
  const returnAddress = await showPaymentPage(url, expect)
  if (returnAddress) return goToReturn(router, path + returnAddress.replace(/^[^?]*/, ''))
  if (kind) {
    const orders = await optional(() => packsOrdered(openedAt - 60_000))
    if (!orders) return void (await router.push(path))
    if (orders[0]) expect(orders[0].id)
  }
  await showLostReturn(router, { at })
}

/** The newest comes first. A provider's own page names no order, but this list has it. */
async function packsOrdered(startDate: number): Promise<PlatformStorePurchaseRow[]> {
  const period = { startDate, endDate: Date.now() }
  const rows = await post<PlatformStorePurchaseRow[]>('PEMIX_V2', '/specialist/paid-pemix-invoices', period, {
    suppressNotifyErrors: true,
  })
  return rows.filter(({ date }) => date >= startDate).sort((a, b) => b.date - a.date)
}

/** A browser has its session as a cookie of the page's own host. The provider sends it back there, to the booking. */
const payInThePage = ({ pathname, search }: URL) => loadPage(pathname + search)

/** Resolves with the address of the return; with nothing when the user closes the window. */
function showPaymentPage(url: string, onOrder: (id: string) => void): Promise<string | undefined> {
  const token = sessionToken()
  const browser = openBrowserWindow(`${url}&explicitAuth=${encodeURIComponent(String(token))}`)

  return new Promise<string | undefined>((resolve) => {
    browser.addEventListener('exit', () => resolve(undefined))
    browser.addEventListener('loadstart', (load) => {
      // Who sells a voucher or a pack hears of its order only by our card page's address.
      const [, orderID] = (isOwnAddress(load.url) && /\/booking\/payment\/([^/?#]+)/.exec(load.url)) || []
      if (orderID) onOrder(decodeURIComponent(orderID))
      if (!isPaymentReturn(load.url)) return
      resolve(load.url)
      browser.close()
    })
  }).finally(() => {
    // The card page removes the token that it was handed, and its window may share the app's storage.
    if (token && !sessionToken()) getLocalStorage().setItem('SSOcookie', token)
  })
}
