import { config } from '@/core/config'
import { cleanUrl, cleanPath } from '@/core/navigation/cleanUrl'
import { isSameOrigin, isWebAddress } from '@/core/requests/addresses'

/** What an offer or a campaign opens: a screen of the app, a web page or a phone call. */
export interface Destination {
  kind: 'screen' | 'page' | 'call'
  href: string
}

/** Returns what the button of a benefit opens, or undefined if the app can't open the URL. */
export function offerDestination(url = ''): Destination | undefined {
  if (url.startsWith('tel:')) return { kind: 'call', href: url }

  const address = url.startsWith('/') ? config.WEBSITE_BASE_PATH + url : url
  if (!isWebAddress(address)) return undefined
  const isScreen =
    isSameOrigin(address, config.WEBSITE_BASE_PATH) &&
    !new URL(address).pathname.startsWith(`${config.MODULE_PATHS.PUBLIC_ASSETS}/`)
  return isScreen ? screenOf(address) : { kind: 'page', href: cleanUrl(address) }
}

export function campaignDestination(url = ''): Destination | undefined {
  if (url.startsWith('https://') && isWebAddress(url)) return { kind: 'page', href: cleanUrl(url) }
  return /^\/[^/]+\/./.test(url) ? offerDestination(url) : undefined
}

/** Turns a URL of the website into a path in the app. Example: "/ro/help" becomes "/customer/help". */
function screenOf(address: string): Destination {
  const path = cleanPath(address).replace(/^\/([a-z]{2}|customer)(?=[/?#]|$)/, '')
  return { kind: 'screen', href: `/customer${path}` }
}
