import type { LocationQuery } from 'vue-router'
import { apiPath } from '@/core/requests/apiPath'
import { matchingCallback, type MatchingResult } from '@/core/navigation/matchingCallbacks'
import { chooseRoleHome, goToRoleHome, replacePage, type RoleFlags } from '@/core/navigation/navigation'
import { cleanLink } from '@/core/navigation/cleanUrl'
import { mayBeOthersUrl } from '@/core/navigation/page'
import { keepSession } from '@/core/personalData'
import { registerPushDevice } from '@/core/pushDevice'
import { TransportError } from '@/core/requests/transport'
import { get, post } from '@/core/requests/services'
import { getI18n, getStore, servicesReady } from '@/core/sharedInstances'
import { signedInPath, withQueryText } from '@/core/navigation/signedInPath'
import { getLocalStorage, getSessionStorage } from '@/core/storage'
import { logFailure } from '@/core/notices/tellFailure'
import { cancelLogOut } from './logOut'
import { loginErrorText } from './loginErrors'
import { fitsLogin } from '../password/passwordRules'

export interface Credentials {
  username: string
  password: string
  /** Called after the login, instead of opening the user's home page. */
  callback?: (isSpecialist?: boolean) => void
  /**
   * Runs after the login, while the current page is still open. The app waits at most three seconds, and ignores a
   * failure.
   */
  beforeLeaving?: () => Promise<void>
}

export interface LoginResponse {
  /** The session's token. */
  SSOcookie: string
  role: RoleFlags
}

export interface LoginContext {
  reply: LoginResponse
  callback?: Credentials['callback']
  beforeLeaving?: Credentials['beforeLeaving']
  isSpecialist?: boolean
  /** Self-assessments that the user filled in before logging in. */
  respondentIds?: string[]
  routeQuery?: LocationQuery
  /** The questionnaire that finds a matching specialist, if the user has answered it. */
  matching?: { requestId: string | number | null; symptomMatching: boolean }
}

/** Logs in and opens the next page. Rejects with the message to show to the user. */
export async function login(
  { username, password, callback, beforeLeaving }: Credentials,
  isSpecialist?: boolean,
  respondentIds?: string[],
  routeQuery?: LocationQuery,
): Promise<void> {
  const reply = await sendCredentials(`${username}:${password}`)
  await servicesReady
  const { answeredRequestId: requestId, symptomMatching } = getStore().state.automatedMatching
  const matching = { requestId, symptomMatching }
  await completeLogin({ reply, callback, beforeLeaving, isSpecialist, respondentIds, routeQuery, matching })
}

async function sendCredentials(pair: string): Promise<LoginResponse> {
  // No account contains characters that `btoa` can't encode. So with such a character, the login must be wrong.
  if (!fitsLogin(pair)) throw getI18n().t('public.login.wrongUserPass')
  try {
    return await post<LoginResponse>('AUTH', '/login', undefined, {
      credentials: true,
      // The timeout is short, because the user can do nothing else during the login, and can simply try again.
      timeout: 20_000,
      headers: { Authorization: `Basic ${btoa(pair)}` },
    })
  } catch (error) {
    throw loginErrorText(error instanceof TransportError ? error.response : undefined)
  }
}

/** Stores the session after a login, and opens the next page. */
export async function completeLogin(context: LoginContext): Promise<void> {
  const { SSOcookie, role } = context.reply
  keepSession(SSOcookie)
  getLocalStorage().setItem('role', JSON.stringify(role))
  // This call stores whether the user is a client or a specialist. The path that it returns isn't needed here.
  chooseRoleHome(role)
  cancelLogOut()

  await registerPushDevice().catch(logFailure)
  getStore().commit('userInfo/updateIsLoggedIn', true)
  await atMost(
    3000,
    Promise.all([linkRespondents(context.respondentIds), context.beforeLeaving?.().catch(logFailure)]),
  )
  await goToNextPlace(context)
}

/**
 * Adds the self-assessments that the user filled in before the login to the user's account. Once this has worked, their
 * ids are removed from session storage.
 */
async function linkRespondents(respondentIds: string[] = []): Promise<void> {
  if (!respondentIds.length) return
  try {
    await post('ASSESSMENTS', '/respondent/linkToUser', { respondentIds })
    getSessionStorage().removeItem('respondentIds')
  } catch (error) {
    logFailure(error)
  }
}

const atMost = (milliseconds: number, work: Promise<unknown>) =>
  Promise.race([work, new Promise((resolve) => setTimeout(resolve, milliseconds))])

/**
 * Decides what happens after the login. The first of these that exists is used: the matched specialist, the caller's
 * `callback`, the link that the user opened before the login, the user's home page.
 */
async function goToNextPlace({ reply, callback, isSpecialist, routeQuery, matching }: LoginContext) {
  if (matching?.requestId && !matching.symptomMatching) {
    const result = await findSpecialist(matching.requestId)
    if (result) return matchingCallback(result)
  }
  if (callback) return callback(isSpecialist)
  const link = waitingLink(routeQuery)
  if (link) replacePage(withQueryText(link.path, link.queryString))
  else goToRoleHome(reply.role)
}

/**
 * Returns the matched specialist, or the message that says why there is none. Returns undefined if the request fails or
 * its reply contains neither.
 */
async function findSpecialist(requestId: string | number): Promise<MatchingResult | undefined> {
  try {
    const result = await get<MatchingResult>('PEMIX_V2', apiPath`/match/${requestId}/specialist`)
    return result.matchedSpecialistId || result.errorMessage ? result : undefined
  } catch (error) {
    logFailure(error)
  }
}

/** Returns the link that the user opened before logging in, if there is one. */
export function waitingLink({ deep_link_data: data }: LocationQuery = {}) {
  // The link is part of the login page's URL. If the Back button has opened this URL, it may be a previous user's.
  if (typeof data !== 'string' || mayBeOthersUrl('deep_link_data')) return undefined
  try {
    // The router has URL-decoded `data` once. If it was encoded twice, it must be decoded again.
    const link = cleanLink(JSON.parse(data.startsWith('{') ? data : decodeURIComponent(data)))
    return { ...link, path: signedInPath(link.path) }
  } catch (error) {
    console.error(error)
  }
}
