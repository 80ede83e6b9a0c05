import { parseQueryString } from './query'
import { getLocalStorage } from './storage'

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
  const others = search
    .slice(1)
    .split('&')
    .filter((piece) => !/^explicitAuth(=|$)/.test(piece))
  const query = others.length ? `?${others.join('&')}` : ''
  window.history.replaceState(window.history.state, '', pathname + query + hash)
}
