import type { Router } from 'vue-router'
import { isWebsite } from '@/core/build'
import { loadPage } from '@/core/navigation/navigation'
import { nameInOwnArea } from '@/core/navigation/pemixRoute'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { sessionToken } from '@/core/personalData'
import { isOwnAddress } from '@/core/requests/addresses'
import { apiQuery } from '@/core/requests/apiPath'
import { decodeText } from '@/core/query'
import { getLocalStorage } from '@/core/storage'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { optional, post } from '@/core/requests/services'
import type { PlatformStorePurchaseRow } from '@/types/invoiceRows'
import { goToReturn } from './goToReturn'
import { showMissedOutcome } from './lostReturn'
import { dismissOutcome } from './outcomeNotice'
import { placedOrder, rememberOrder, rememberReturnAddress } from './placedOrders'
import { isPaymentReturn } from './returnQuery'

const purchases = { buyPack: 'PACK', buyPrem: 'PREM' }

/**
 * Opens a payment page in a window over the app. When the window closes, the app checks whether the order was paid.
 * Set `kind` and `packName` when the user buys a pack. The list of purchases then opens after the payment.
 * `url` must contain a query, because the session token is appended as `&explicitAuth=…`.
 */
export async function openPaymentInAppBrowser(
  url: string,
  router: Router,
  kind?: keyof typeof purchases,
  packName = '',
): Promise<void> {
  if (!isOwnAddress(url)) throw new Error('Only our own hosts are handed the session')
  const { path } = kind
    ? router.resolve({ name: nameInOwnArea('pemixStoreInvoices') })
    : router.currentRoute.value
  const purchase = kind && purchases[kind]
  // The code of the pack that is bought, such as "PCK_START". Each pack needs its own return URL, by which the app
  // later recognises the order.
  const code = kind && new URL(url).searchParams.get('code')
  const at = path + apiQuery({ code })
  const returnOf = (orderId: string) => path + apiQuery({ code, rediFrom: 'stripe', orderId, purchase })
  const expect = (orderId: string) => rememberReturnAddress(orderId, returnOf(orderId))
  if (kind) {
    const { path: page } = router.currentRoute.value
    const look = async () => {
      const orderId = isWebsite && (await findPackOrder(packName))
      if (orderId) rememberOrder(orderId, { returnAddress: returnOf(orderId) })
      return showMissedOutcome(router, { at })
    }
    const isShown = await loadingOverlay.during(look())
    if (isShown || router.currentRoute.value.path !== page) return
    // The website doesn't know the order's id yet, so it stores the time under the pack's name.
    if (isWebsite) rememberOrder(packName, { placedAt: Date.now() })
  }
  if (isWebsite) return payInThePage(new URL(url))
  dismissOutcome()

  const openedAt = Date.now()
  const returnAddress = await showPaymentPage(url, expect)
  if (returnAddress) return goToReturn(router, path + returnAddress.replace(/^[^?]*/, ''))
  if (kind) {
    const orders = await optional(() => packsOrdered(openedAt - 60_000))
    if (!orders) return void (await router.push(path))
    if (orders[0]) expect(orders[0].id)
  }
  await showMissedOutcome(router, { at })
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

/**
 * On the website, the payment page takes the app's place, and the way back can fail. If the user has left for the payment
 * page of this pack in the last half hour, this looks for her order. Resolves with undefined if she has seen its outcome.
 */
async function findPackOrder(packName: string): Promise<string | undefined> {
  const halfAnHourAgo = Date.now() - 30 * 60_000
  if ((placedOrder(packName)?.placedAt ?? 0) < halfAnHourAgo) return
  const orders = await optional(() => packsOrdered(halfAnHourAgo))
  const id = orders?.find(({ product }) => product === packName)?.id
  return id && placedOrder(id)?.returnAddress !== '' ? id : undefined
}

/**
 * Opens the payment page on the current host, because the user isn't logged in on other hosts. Resolves when the current
 * page is left, or after 15 seconds. Until then the button is busy, so that the user doesn't place a second order.
 */
function payInThePage({ pathname, search }: URL): Promise<void> {
  loadPage(pathname + search)
  return new Promise((resolve) => {
    window.addEventListener('pagehide', () => resolve(), { once: true })
    setTimeout(resolve, 15_000)
  })
}

/**
 * Opens the payment page in a window. Resolves with the URL that the window opens after the payment, or with undefined
 * if the user closes the window.
 */
function showPaymentPage(url: string, onOrder: (id: string) => void): Promise<string | undefined> {
  const token = sessionToken()
  const browser = openBrowserWindow(`${url}&explicitAuth=${encodeURIComponent(String(token))}`)

  return new Promise<string | undefined>((resolve) => {
    browser.addEventListener('exit', () => resolve(undefined))
    browser.addEventListener('loadstart', (load) => {
      const isReturn = isPaymentReturn(load.url)
      // Reads the order's id from the URL that leads back, or from that of our own card page, `/booking/payment/<id>`.
      const [, orderID] =
        (isReturn && /[?&]orderId=([^&?#]+)/.exec(load.url)) ||
        (isOwnAddress(load.url) && /\/booking\/payment\/([^/?#]+)/.exec(load.url)) ||
        []
      if (orderID) onOrder(decodeText(orderID))
      if (!isReturn) return
      resolve(load.url)
      browser.close()
    })
  }).finally(() => {
    // Our own card page removes the session token after the payment, so the app stores the token again.
    if (token && !sessionToken()) getLocalStorage().setItem('SSOcookie', token)
  })
}
