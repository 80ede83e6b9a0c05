import { parseQueryString } from '@/core/query'
import { getLocalStorage } from '@/core/storage'

let adopted = false

/**
 * Our own sites can hand a session over in the page's address. It is taken once a page load and leaves the address
 * at once, so that no copied link carries it on.
 */
export function adoptHandedToken(): void {
  if (adopted) return
  adopted = true

  const { explicitAuth: token } = parseQueryString()
  if (!token) return
  if (token !== true && token !== 'null') getLocalStorage().setItem('SSOcookie', token)

  const { pathname, search, hash } = window.location
  const others = withoutToken(search.slice(1))
  window.history.replaceState(window.history.state, '', pathname + (others && `?${others}`) + hash)
}

/** The text of a query without the session that it may carry: a link from outside must not bring one along. */
export function withoutToken(queryText = ''): string {
  const pieces = queryText.split('&')
  // However its name is written: the router writes it plainly.
  return pieces.filter((piece) => !new URLSearchParams(piece).has('explicitAuth')).join('&')
}

/** The same for a whole address, as the browser would read it. */
export function addressWithoutToken(address: string): string {
  try {
    const url = new URL(address, window.location.href)
    if (!url.searchParams.has('explicitAuth')) return address
    url.search = withoutToken(url.search.slice(1))
    return url.href
  } catch {
    return address
  }
}
