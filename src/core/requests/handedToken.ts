import { isWebsite } from '@/core/build'
import { cleanAddress } from '@/core/navigation/outsideAddress'
import { keepSession, sessionToken } from '@/core/personalData'
import { parseQueryString } from '@/core/query'

/** What the page's address has handed over and nobody has seen to yet; undefined before it is read. */
let handed: string | null | undefined
let answer: Promise<void> | undefined

/** It leaves the address at once, so that no copied link carries it on. */
function readAddress(): string | null {
  const { explicitAuth: token } = parseQueryString()
  if (!token) return null
  window.history.replaceState(window.history.state, '', cleanAddress(window.location.href))
  return token === true || token === 'null' || token === sessionToken() ? null : token
}

/**
 * Our own sites can hand a session over in the page's address. On the website a stranger's link may end at such an
 * address, so there it is taken only by who isn't signed in: the request that comes first waits for that answer.
 */
export function adoptHandedToken(isSignedIn: () => Promise<boolean>): Promise<void> | undefined {
  if (handed === undefined) handed = readAddress()
  if (!handed) return
  if (isWebsite) return (answer ??= ask(isSignedIn).finally(() => (answer = undefined)))
  keepSession(handed)
  handed = null
}

async function ask(isSignedIn: () => Promise<boolean>): Promise<void> {
  const isNeeded = !(await isSignedIn())
  if (isNeeded && handed) keepSession(handed)
  handed = null
}
