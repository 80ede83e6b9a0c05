import { isWebsite } from '@/core/build'
import { cleanUrl } from '@/core/navigation/cleanUrl'
import { keepSession, sessionToken } from '@/core/personalData'
import { parseQueryString } from '@/core/query'

/** The session token from the page's URL, until it is used or rejected. Undefined before the URL has been read. */
let handed: string | null | undefined
let answer: Promise<void> | undefined

/**
 * Reads the session token from the page's URL. It is removed from the URL at once, so that nobody shares it by copying
 * the link.
 */
function readAddress(): string | null {
  const { explicitAuth: token } = parseQueryString()
  if (!token) return null
  window.history.replaceState(window.history.state, '', cleanUrl(window.location.href))
  return token === true || token === 'null' || token === sessionToken() ? null : token
}

/** Signs the user in with the session token from the page's URL, if there is one. */
export function adoptUrlToken(isSignedIn: () => Promise<boolean>): Promise<void> | undefined {
  if (handed === undefined) handed = readAddress()
  if (!handed) return
  // On the website, the token is only used if nobody is signed in. Otherwise, a link from a stranger could switch the
  // user to the stranger's account.
  if (isWebsite) return (answer ??= ask(isSignedIn).finally(() => (answer = undefined)))
  keepSession(handed)
  handed = null
}

async function ask(isSignedIn: () => Promise<boolean>): Promise<void> {
  const isNeeded = !(await isSignedIn())
  if (isNeeded && handed) keepSession(handed)
  handed = null
}
