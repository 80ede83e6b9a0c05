import { loadPage } from '@/core/navigation/navigation'
import { sessionToken } from '@/core/personalData'
import { decodeText } from '@/core/query'
import { isOwnAddress } from '@/core/requests/addresses'
import { getLocalStorage } from '@/core/storage'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { dismissOutcome } from './outcomeNotice'
import { isPaymentReturn } from './returnQuery'

/**
 * Opens the payment page in the app's place, on the current host, because the user isn't logged in on other hosts.
 * Resolves when the current page is left, or after 15 seconds. Until then the button is busy, so that the user doesn't
 * place a second order.
 */
export function payInThePage(url: string): Promise<void> {
  const { pathname, search } = new URL(url)
  loadPage(pathname + search)
  return new Promise((resolve) => {
    window.addEventListener('pagehide', () => resolve(), { once: true })
    setTimeout(resolve, 15_000)
  })
}

/**
 * Opens the payment page in a window over the app. Resolves with the query of the return URL, or with undefined if the
 * user closes the window. `onOrder` gets the order's id as soon as a URL contains it. `url` must contain a query, because
 * the session token is appended as `&explicitAuth=…`.
 */
export function payInWindow(url: string, onOrder: (id: string) => void): Promise<string | undefined> {
  dismissOutcome()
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
      resolve(load.url.replace(/^[^?]*/, ''))
      browser.close()
    })
  }).finally(() => {
    // Our own card page removes the session token after the payment, so the app stores the token again.
    if (token && !sessionToken()) getLocalStorage().setItem('SSOcookie', token)
  })
}
