import type { Router } from 'vue-router'
import { isWebsite } from '@/core/build'
import { isOwnAddress } from '@/core/requests/addresses'
import { apiQuery } from '@/core/requests/apiPath'
import { goToReturn } from './goToReturn'
import { showMissedOutcome } from './lostReturn'
import { payForPack, type PackKind } from './payForPack'
import { payInThePage, payInWindow } from './paymentPage'
import { rememberReturnAddress } from './placedOrders'

/**
 * Opens a payment page: on the website in the app's place, on the phone in a window over the app. When this window closes,
 * the app checks whether the order was paid. Set `kind` and `packName` when the user buys a pack.
 */
export async function openPaymentInAppBrowser(
  url: string,
  router: Router,
  kind?: PackKind,
  packName = '',
): Promise<void> {
  if (!isOwnAddress(url)) throw new Error('Only our own hosts are handed the session')
  if (kind) return payForPack(url, router, kind, packName)
  if (isWebsite) return payInThePage(url)

  const { path } = router.currentRoute.value
  const query = await payInWindow(url, (orderId) =>
    rememberReturnAddress(orderId, path + apiQuery({ rediFrom: 'stripe', orderId })),
  )
  if (query) return goToReturn(router, path + query)
  await showMissedOutcome(router, { at: path })
}
