import type { Router } from 'vue-router'
import { isWebsite } from '@/core/build'
import { loadPage } from '@/core/navigation/navigation'
import { cleanPath } from '@/core/navigation/outsideAddress'
import { nameInOwnArea } from '@/core/navigation/pemixRoute'
import { sessionToken } from '@/core/personalData'
import { isOwnAddress } from '@/core/requests/addresses'
import { getLocalStorage } from '@/core/storage'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { dismissOutcome } from './outcomeNotice'
import { isPaymentReturn } from './returnQuery'

/**
 * Shows a payment page of the back end over the app; `url` already has a query. When the provider sends the user back,
 * the window closes and the calling screen (for a pack, the list of purchases) gets the return's query.
 * Resolves when the window is gone and that navigation is done.
 */
export async function openPaymentInAppBrowser(
  url: string,
  router: Router,
  kind?: 'buyPack' | 'buyPrem',
): Promise<void> {
  if (!isOwnAddress(url)) throw new Error('Only our own hosts are handed the session')
  if (isWebsite) return payInThePage(new URL(url))
  const { path } = kind
    ? router.resolve({ name: nameInOwnArea('pemixStoreInvoices') })
    : router.currentRoute.value
  dismissOutcome()

  const returnAddress = await showPaymentPage(url)
  if (!returnAddress) return
  // As a text, which the router leaves as it is: a record's values would be encoded a second time.
  const address = cleanPath(path + returnAddress.replace(/^[^?]*/, ''))
  await (kind ? router.push(address) : replaceRoute(router, address))
}

/** A browser has its session as a cookie of the page's own host. The provider sends it back there, to the booking. */
const payInThePage = ({ pathname, search }: URL) => loadPage(pathname + search)

/** The outcome takes the form's place, so that Back leaves the page. */
async function replaceRoute(router: Router, address: string): Promise<void> {
  // Unlike `push`, `replace` spells the query anew. It is put back before the page can read it.
  const stop = router.afterEach((to, _, failure) => {
    if (!failure && isPaymentReturn(to.fullPath)) router.options.history.replace(address)
  })
  await router.replace(address).finally(stop)
}

/** Resolves with the address of the return; with nothing when the user closes the window. */
function showPaymentPage(url: string): Promise<string | undefined> {
  const token = sessionToken()
  const browser = openBrowserWindow(`${url}&explicitAuth=${encodeURIComponent(String(token))}`)

  return new Promise<string | undefined>((resolve) => {
    browser.addEventListener('exit', () => resolve(undefined))
    browser.addEventListener('loadstart', (load) => {
      if (!isPaymentReturn(load.url)) return
      resolve(load.url)
      browser.close()
    })
  }).finally(() => {
    // The card page removes the token that it was handed, and its window may share the app's storage.
    if (token && !sessionToken()) getLocalStorage().setItem('SSOcookie', token)
  })
}
