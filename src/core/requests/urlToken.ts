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

/**
 * Uses the session token that another of our sites has added to the URL. On the website, such a link could also come
 * from a stranger. So the website first asks the back end whether somebody is signed in, and only uses the token if
 * nobody is. Requests wait for the answer.
 */
export function adoptUrlToken(isSignedIn: () => Promise<boolean>): Promise<void> | undefined {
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
