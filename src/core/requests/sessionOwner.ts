import { isVideoPage } from '@/core/navigation/page'
import { leaveEndedSession } from '@/core/navigation/sessionEnd'
import { newerToken, takeToken } from '@/core/personalData'
import { getStore } from '@/core/sharedInstances'

/** Returns the id of the user to whom a session token belongs. */
type Identify = (token: string) => Promise<string>

let answer: Promise<void> | undefined

/**
 * If another tab has stored a newer session, this asks the back end to whom the session belongs. All requests of this
 * page wait for the answer. If it is the same user, the page continues with the newer session. Otherwise the user must
 * leave the page.
 */
export function checkSessionOwner(identify: Identify): Promise<void> | undefined {
  const token = newerToken()
  // Nothing is checked during a video call. Otherwise the call would end if another user logged in from another tab.
  if (!token || isVideoPage()) return
  return (answer ??= compare(token, identify).finally(() => (answer = undefined)))
}

async function compare(token: string, identify: Identify): Promise<void> {
  const id = await identify(token)
  const { userUuid, isLoggedIn } = getStore().state.userInfo
  // The page continues with the new session if it belongs to the same user, or if nobody was signed in here before.
  if (userUuid ? id === userUuid : isLoggedIn === false) return takeToken(token)
  // This page may show another user's data, so the app leaves it. Requests that wait for this promise are never sent.
  leaveEndedSession()
  return new Promise(() => {})
}
