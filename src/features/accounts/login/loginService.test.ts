/*
 * Runs the login and log-out functions against simulated replies and checks what they leave
 * behind: page loads, requests and stored keys. Most tests enter at `completeLogin` through
 * `finish`, which skips the password request, so the matching data comes from the test and not
 * from the store. `answerRequests` sets the replies by method and path, and the list it returns
 * records the requests made from then on. Storage, the store and `loads` are set up afresh before
 * each test, because a login writes to all three.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { goToRoleHome } from '@/core/navigation/navigation'
import { leaveForSignIn } from '@/core/navigation/sessionEnd'
import { keepSession } from '@/core/personalData'
import { setStore } from '@/core/sharedInstances'
import { createStore } from '@/store'
import { useTexts, watchPageLoads } from '../../../../tests/support/core'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { loginErrorText } from './loginErrors'
import { completeLogin, login, type LoginContext } from './loginService'
import { finishLogOut, logOut } from './logOut'

/**
 * Gives `waitingLink` JSON that starts with "{", so it is parsed as it stands, without the second
 * URL-decoding.
 */
const link = (path: string, queryString = '') => ({
  deep_link_data: JSON.stringify({ path, queryString }),
})

let loads: string[]
beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  // Without any texts, `t` gives back the key itself. The last test relies on this when it
  // compares messages with keys.
  useTexts()
  // `completeLogin` commits to the shared store, so one must be set before a test calls it.
  setStore(createStore())
  window.device = { uuid: 'phone', platform: 'Android' }
  loads = watchPageLoads()
})

/**
 * `context` is spread last, so a test can replace the default reply. The default's empty role has
 * no flags and leads to the client's home page.
 */
const finish = (context: Partial<LoginContext>) =>
  completeLogin({ reply: { SSOcookie: 'token', role: {} }, ...context })

it.each<[string, Partial<LoginContext>, string]>([
  ['a client', {}, '/customer'],
  ['an administrator', { reply: { SSOcookie: 'token', role: { isAdmin: true } } }, '/provider'],
  [
    'a link opened before the login',
    { routeQuery: link('/customer/journal', 'a=%2F') },
    '/customer/journal?a=%2F',
  ],
  ['a link to the public website', { routeQuery: link('/en/blog') }, '/customer/blog'],
  [
    'a link to a video session',
    { routeQuery: link('/provider/videoconference', 'idApp=7') },
    '/provider-videoconference?idApp=7',
  ],
  ['a link that contains a session', { routeQuery: link('/customer', 'explicitAuth=x') }, '/customer'],
  ['a link to another host', { routeQuery: link('//evil.example/x') }, '/customer/x'],
  ['an unreadable link', { routeQuery: { deep_link_data: '{' } }, '/customer'],
  [
    'a matched specialist',
    { matching: { requestId: 5, symptomMatching: false } },
    '/customer/messages?matchedSpecialistId=9',
  ],
  ['an unfinished symptom dialogue', { matching: { requestId: 5, symptomMatching: true } }, '/customer'],
  ['a match that failed', { matching: { requestId: 6, symptomMatching: false } }, '/customer'],
])('opens the right page after the login: %s', async (_, context, place) => {
  // Request 5 has a specialist, and nothing is defined for request 6. So `findSpecialist` returns
  // undefined for 6, and `goToNextPlace` falls through to the home page. With `symptomMatching`
  // true, request 5 isn't even looked up.
  answerRequests({ 'GET /rest/v2/match/5/specialist': { matchedSpecialistId: 9 } })
  await finish(context)
  // Comparing the whole list also proves that the login opens exactly one page.
  expect(loads).toEqual([place])
  expect(localStorage.getItem('SSOcookie')).toBe('token')
})

it('forgets the self-assessments at a log-out, so that the next user doesn’t get them', async () => {
  // Fakes `setTimeout` alone, so promises still settle. Nothing here advances the clock, so no
  // timeout fires during the test.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  answerRequests({ '*': true })
  sessionStorage.setItem('respondentIds', '["r1"]')
  await logOut()
  expect(sessionStorage.getItem('respondentIds')).toBeNull()
})

it.each([
  ['once, at the next start', finishLogOut, 1],
  ['not after a new login', () => finish({}), 0],
])('a log-out without a connection ends the session later: %s', async (_, next, count) => {
  // The second case still gets through `completeLogin` with a stopped clock: in `atMost`, the
  // finished work wins the race, not the three-second timer.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  answerRequests({ '*': new TypeError('offline') })
  await logOut()
  // While the connection is missing, finishing fails each time and must leave the log-out pending.
  expect([await finishLogOut(), await finishLogOut()]).toEqual([false, false])
  // Starts a new list, so the failed requests from before aren't counted below.
  const asked = answerRequests({ '*': true })
  await next()
  // One more call after `next`. In the first case it must not send a second request, so the count
  // stays 1. In the second, `completeLogin` has called `cancelLogOut`, so the count is 0.
  // Otherwise the old log-out could end the new session.
  await finishLogOut()
  expect(asked.filter(({ request }) => request === 'GET /Auth/logout')).toHaveLength(count)
})

it('doesn’t end a session again that the back end no longer knows', async () => {
  // The 403 means that the session is already gone, which counts as success.
  const asked = answerRequests({ '*': () => new Response('Please relog !', { status: 403 }) })
  localStorage.setItem('logOutPending', 'true')
  // The array is evaluated from left to right, so the length is read after both calls. A length of
  // 1 shows that the second call found nothing pending.
  expect([await finishLogOut(), await finishLogOut(), asked.length]).toEqual([true, true, 1])
})

it('the next login doesn’t lead to a booking that was open during a slow log-out', () => {
  history.replaceState(null, '', '/customer/booking/andrei/slot/1')
  // The tests share one `history`, so the URL must be put back even if this test fails.
  onTestFinished(() => history.replaceState(null, '', '/'))
  answerRequests({ '*': laterReply().reply })
  keepSession('token')
  // Not awaited, because the test needs the moment at which the log-out is still waiting for its
  // reply.
  void logOut()
  // A background request can find out first that the session has ended.
  leaveForSignIn('/login', true)
  expect(loads).toEqual(['/'])
})

it.each([
  ["a visitor's login", null, '{}'],
  ['a login that replaces another session', 'earlier', null],
])("%s assigns the visitor's self-assessments to the account", async (_, heldToken, begun) => {
  // Must be stored before `finish`, because `keepSession` then replaces it with the new token.
  if (heldToken) localStorage.setItem('SSOcookie', heldToken)
  localStorage.setItem('automatedMatchingState', '{}')
  const asked = answerRequests({ '*': true })
  await finish({ respondentIds: ['r1'] })
  expect(asked.map(({ request }) => request)).toContain('POST /api/assessment/respondent/linkToUser')
  // A visitor's started matching belongs to the person who logs in, so it stays. If another
  // session was held, it may be someone else's and has to go.
  expect(localStorage.getItem('automatedMatchingState')).toBe(begun)
})

it('calls the callback instead of opening a page, and remembers the user’s role', async () => {
  answerRequests({})
  const called: unknown[] = []
  const reply = { SSOcookie: 'token', role: { isProvider: true } }
  const callback = (value: unknown) => called.push(value)
  // Passes a link as well, to show that `goToNextPlace` prefers the callback.
  await finish({ reply, callback, isSpecialist: true, routeQuery: link('/customer') })
  expect([called, loads]).toEqual([[true], []])
  // Called without a role, so it depends on what `chooseRoleHome` stored during the login.
  goToRoleHome()
  expect(loads).toEqual(['/provider'])
})

it.each([
  [200, null],
  [500, '["r1"]'],
])(
  'forgets the self-assessments only when the back end has assigned them (status %i leaves %s)',
  async (status, left) => {
    sessionStorage.setItem('respondentIds', '["r1"]')
    answerRequests({ 'POST /api/assessment/respondent/linkToUser': () => new Response('{}', { status }) })
    // Resolves for status 500 too: `linkRespondents` logs the failure, and the ids stay for a
    // later try.
    await finish({ respondentIds: ['r1'] })
    expect(sessionStorage.getItem('respondentIds')).toBe(left)
  },
)

it('stores no session when the login fails, and says why', async () => {
  answerRequests({ 'POST /Auth/login': () => new Response('{}', { status: 423 }) })
  useTexts({ public: { login: { userInactive: 'Not active' } } })
  // `login` rejects with the text itself, not with an `Error`, so `toBe` can compare it directly.
  await expect(login({ username: 'a@b.ro', password: 'x' })).rejects.toBe('Not active')
  expect(localStorage.getItem('SSOcookie')).toBeNull()
})

it.each([
  [{ status: 403, data: { errorCode: 'NO_PASSWORD' } }, 'public.login.noCredentialsProvided'],
  [{ status: 403, data: { errorCode: -1 } }, 'public.login.loginFailed'],
  [{ status: 405 }, 'public.login.wrongUserPass'],
  [{ status: 428 }, 'generic.yourAccountIsSuspended'],
  [undefined, 'generic.serverError'],
])('explains the failure %o with the message %s', (failure, key) => {
  // Code -1 becomes "-1", which isn't among the lost-credential codes, so the plain 403 message is
  // used. An undefined failure gets status 0, which has no entry in the table.
  expect(loginErrorText(failure)).toBe(key)
})
