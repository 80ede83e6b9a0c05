import { isVideoPage } from '@/core/navigation/page'
import { leaveEndedSession } from '@/core/navigation/sessionEnd'
import { newerToken, takeToken } from '@/core/personalData'
import { getStore } from '@/core/sharedInstances'

/** Gives the id of a session's user. */
type Identify = (token: string) => Promise<string>

let answer: Promise<void> | undefined

/**
 * Where another tab has stored a newer session, this page sends nothing before it knows whose that is. With the same
 * person it goes on; for another one it loads anew. A call goes on under the session in which it began.
 */
export function checkPerson(identify: Identify): Promise<void> | undefined {
  const token = newerToken()
  if (!token || isVideoPage()) return
  return (answer ??= compare(token, identify).finally(() => (answer = undefined)))
}

async function compare(token: string, identify: Identify): Promise<void> {
  const id = await identify(token)
  const { userUuid, isLoggedIn } = getStore().state.userInfo
  // A visitor's page is nobody's yet.
  if (userUuid ? id === userUuid : isLoggedIn === false) return takeToken(token)
  leaveEndedSession()
  // What waits to be sent goes with the page.
  return new Promise(() => {})
}
