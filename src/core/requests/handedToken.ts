import { cleanAddress } from '@/core/navigation/outsideAddress'
import { keepSession } from '@/core/personalData'
import { parseQueryString } from '@/core/query'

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
  if (token !== true && token !== 'null') keepSession(token)
  window.history.replaceState(window.history.state, '', cleanAddress(window.location.href))
}
