import { config } from '@/core/config'
import { cleanAddress, cleanPath } from '@/core/navigation/outsideAddress'
import { isSameOrigin, isWebAddress } from '@/core/requests/addresses'

/** Where an offer or a campaign leads: to a screen of the app, a page of the web, or a phone call. */
export interface Destination {
  kind: 'screen' | 'page' | 'call'
  href: string
}

/** Nothing for an address that the app doesn't open. */
export function offerDestination(url = ''): Destination | undefined {
  if (url.startsWith('tel:')) return { kind: 'call', href: url }

  const address = url.startsWith('/') ? config.WEBSITE_BASE_PATH + url : url
  if (!isWebAddress(address)) return undefined
  const isScreen =
    isSameOrigin(address, config.WEBSITE_BASE_PATH) &&
    !new URL(address).pathname.startsWith(`${config.MODULE_PATHS.PUBLIC_ASSETS}/`)
  return isScreen ? screenOf(address) : { kind: 'page', href: cleanAddress(address) }
}

export function campaignDestination(url = ''): Destination | undefined {
  if (url.startsWith('https://') && isWebAddress(url)) return { kind: 'page', href: cleanAddress(url) }
  return /^\/[^/]+\/./.test(url) ? offerDestination(url) : undefined
}

/** The website's pages are the client's screens, with "/customer" in place of the language. */
function screenOf(address: string): Destination {
  const path = cleanPath(address).replace(/^\/([a-z]{2}|customer)(?=[/?#]|$)/, '')
  return { kind: 'screen', href: `/customer${path}` }
}
