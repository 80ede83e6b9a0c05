import type { LocationQuery } from 'vue-router'
import { apiPath } from '@/core/requests/apiPath'
import { matchingCallback, type MatchingResult } from '@/core/navigation/matchingCallbacks'
import { chooseRoleHome, goToRoleHome, replacePage, type RoleFlags } from '@/core/navigation/navigation'
import { cleanLink } from '@/core/navigation/outsideAddress'
import { isReachedByBack } from '@/core/navigation/page'
import { keepSession } from '@/core/personalData'
import { registerPushDevice } from '@/core/pushDevice'
import { TransportError } from '@/core/requests/request'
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
  /** Goes on in the caller's place instead of leaving for the user's home. */
  callback?: (isSpecialist?: boolean) => void
  /** Work that needs both the session and this page. It gets a moment, and may fail. */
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
  /** The questions about the right specialist that the user has answered. */
  matching?: { requestId: string | number | null; symptomMatching: boolean }
}

/** Logs in and goes on to the user's next place. Fails with the text to show. */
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
  // No account has other characters.
  if (!fitsLogin(pair)) throw getI18n().t('public.login.wrongUserPass')
  try {
    return await post<LoginResponse>('AUTH', '/login', undefined, {
      credentials: true,
      // Nothing else can be done meanwhile, and a second try costs nothing.
      timeout: 20_000,
      headers: { Authorization: `Basic ${btoa(pair)}` },
    })
  } catch (error) {
    throw loginErrorText(error instanceof TransportError ? error.response : undefined)
  }
}

/** Every way of signing in ends here. */
export async function completeLogin(context: LoginContext): Promise<void> {
  const { SSOcookie, role } = context.reply
  keepSession(SSOcookie)
  getLocalStorage().setItem('role', JSON.stringify(role))
  // Notes the area, wherever the login leads.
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
 * The answers stay in session storage until they belong to the user. They were given by a visitor, whichever session the
 * login replaces.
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

/** The first of them that applies: the matched specialist, the caller's own way, a waiting link, the user's home. */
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

/** Nothing when the request fails or finds neither a specialist nor a reason why there is none. */
async function findSpecialist(requestId: string | number): Promise<MatchingResult | undefined> {
  try {
    const result = await get<MatchingResult>('PEMIX_V2', apiPath`/match/${requestId}/specialist`)
    return result.matchedSpecialistId || result.errorMessage ? result : undefined
  } catch (error) {
    logFailure(error)
  }
}

/** The link that was opened before the login; nothing when there is none that can be read. */
export function waitingLink({ deep_link_data: data }: LocationQuery = {}) {
  if (typeof data !== 'string' || isReachedByBack()) return undefined
  try {
    // Some senders encode the record twice.
    const link = cleanLink(JSON.parse(data.startsWith('{') ? data : decodeURIComponent(data)))
    return { ...link, path: signedInPath(link.path) }
  } catch (error) {
    console.error(error)
  }
}
