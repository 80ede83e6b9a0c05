/*
 * Sends requests through a stubbed `fetch` and checks what leaves the page, what the promise
 * settles with, and what the user and the error monitoring get to see. The stub records a call in
 * `sent` and answers with whatever `reply` returns at that moment, so a test sets `reply` before
 * it sends. Both are renewed before each test, together with the texts, the storage and the list
 * of page loads. The tests of the timeout and of the website's server add or replace global stubs
 * of their own.
 */
import { LoadingBar } from 'quasar'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { config } from '@/core/config'
import * as monitoring from '@/core/monitoring/errorMonitoring'
import { notify } from '@/core/notices/notify'
import { getI18n } from '@/core/sharedInstances'
import { sendApiRequest, sendServerApiRequest } from './request'
import { TransportError } from './transport'

const foreign = 'https://maps.example'
let pageLoads: string[]
let reply: () => Response | Promise<Response>
let sent: { url: string; method: string; headers: Headers; body: unknown; credentials: string }[]

const json = (body: unknown, status = 200) => new Response(JSON.stringify(body), { status })

beforeEach(() => {
  localStorage.clear()
  pageLoads = watchPageLoads()
  useTexts({
    generic: { notice: 'Notice' },
    videoConf: { closeRequestFailMessage: 'Failed to send request' },
    errors: { limit: 'At most %s. Read %s' },
  })
  sent = []
  reply = () => json({ fine: true })
  // `reply` is looked up on each call and not captured here, so a test can still exchange it after
  // this setup.
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    sent.push({ url, ...init } as never)
    return reply()
  })
})

describe('a request', () => {
  it('goes to /rest by default, and names the language and the device', async () => {
    await expect(sendApiRequest({ path: '/x?a=1', modulePath: '', params: { b: 2 } })).resolves.toEqual({
      fine: true,
    })
    // The path already has a query, so the "?" of the added parameters becomes "&". The empty
    // `modulePath` counts as not given, which leads to "/rest".
    expect(sent[0]).toMatchObject({
      url: `${config.APP_BASE_PATH}/rest/x?a=1&b=2`,
      method: 'POST',
      credentials: 'include',
    })
    expect(sent[0]?.headers.get('Accept-language')).toBe('en')
    expect(sent[0]?.headers.get('x-device-info')).toMatch(/^OS .* \/ Product Orvia \d/)
  })

  // The charset shows which branch of `headersFor` ran: it sets that content type only if no token
  // is sent and the caller gave no headers. Form data and URL parameters must end up without the
  // header, because the browser adds its own, for form data with the boundary. The last case has
  // no body and a foreign host, so no content type may be sent that would cause a preflight.
  it.each([
    // token stored, own host, caller's headers, body, content type, token sent
    ['', true, undefined, { a: 1 }, 'application/json; charset=UTF-8', null],
    ['token', true, undefined, { a: 1 }, 'application/json', 'token'],
    ['token', true, undefined, 'a text', null, 'token'],
    ['token', true, { 'content-type': 'text/plain' }, 'a text', 'text/plain', 'token'],
    ['token', true, { 'Content-Type': 'multipart/form-data' }, new FormData(), null, 'token'],
    ['', true, undefined, new URLSearchParams(), null, null],
    ['token', false, undefined, { a: 1 }, 'application/json; charset=UTF-8', null],
    ['token', false, undefined, undefined, null, null],
  ])(
    'sends the content type, and the token only to our own host: token "%s", own host %s, headers %j, body %j',
    async (token, own, headers, data, contentType, sentToken) => {
      localStorage.setItem('SSOcookie', token)
      // The request gets a copy, so that the last check can compare it with the untouched original
      // and notice if the caller's headers were changed.
      const given = headers && { ...headers }
      await sendApiRequest({ path: '/x', baseDomain: own ? undefined : foreign, headers: given, data })

      expect(sent[0]?.headers.get('Content-Type')).toBe(contentType)
      expect(sent[0]?.headers.get('SSOcookie')).toBe(sentToken)
      expect(sent[0]?.credentials).toBe(own ? 'include' : 'omit')
      expect(given).toEqual(headers)
    },
  )

  // Both addresses contain our own base URL as text, one in the query and one as the start of a
  // longer host name. A mere substring or prefix comparison would hand them the token.
  it('does not send the token to a foreign host whose URL contains ours', async () => {
    localStorage.setItem('SSOcookie', 'token')
    await sendApiRequest({ path: '/x', baseDomain: `${foreign}/?from=${config.APP_BASE_PATH}` })
    await sendApiRequest({ path: '/x', baseDomain: `${config.APP_BASE_PATH}.evil.example` })
    expect(sent.map(({ headers }) => headers.get('SSOcookie'))).toEqual([null, null])
  })
})

describe('a failed request', () => {
  // The mock returns a function because `showFailure` keeps the result and calls it later to
  // dismiss the notice.
  const noticed = () => vi.spyOn(notify, 'notice').mockReturnValue(() => {})
  const reported = () => vi.spyOn(monitoring, 'reportMessage')

  it('rejects with the reply and shows its reason', async () => {
    const notice = noticed()
    const report = reported()
    const body = {
      errorCode: -15,
      errorMessage: 'raw',
      translationKey: 'errors.limit',
      translationParams: [3, 'https://help.example/a', 'see http://evil.example'],
    }
    reply = () => json(body, 400)

    await expect(sendApiRequest({ path: '/x' })).rejects.toEqual(body)
    expect(notice).toHaveBeenCalledWith({
      title: 'Notice',
      text: 'Failed to send request\nAt most 3. Read https://help.example/a',
      permanent: true,
      details: 'https://help.example/a',
    })
    expect(report).not.toHaveBeenCalled()
  })

  // An unknown or missing key falls back to the back end's message. Without a message the app's
  // text is used even if its values are null, which leaves the "%s" empty. The reply "<html>" is
  // no record, so only the transport's own message remains.
  it.each([
    [{ errorMessage: 'Too late' }, 'Error: Too late'],
    [{ errorMessage: 'Too late', translationKey: 'errors.unknown' }, 'Error: Too late'],
    [{ errorMessage: 'Too late', translationKey: null, translationParams: null }, 'Error: Too late'],
    [{ translationKey: 'errors.limit', translationParams: null }, 'At most . Read '],
    [
      { errorMessage: { message: 'Wrong', details: { name: { message: 'too long' } } } },
      'Error: Wrong too long',
    ],
    [{ errorMessage: { message: 'Wrong' } }, 'Error: Wrong'],
    ['<html>', 'Error: Request failed with status 404'],
  ])('shows the reason in the reply %j', async (body, text) => {
    const notice = noticed()
    reply = () => json(body, 404)
    // Only the statuses 400 and 500 reject with the bare body. For 404 the promise rejects with
    // the `TransportError`, which carries the body in `response.data`.
    await expect(sendApiRequest({ path: '/x' })).rejects.toMatchObject({
      response: { status: 404, data: body },
    })
    expect(notice.mock.lastCall?.[0].text).toBe(`Failed to send request\n${text}`)
  })

  // The texts exist only in English. For "de", the back end's message wins if there is one;
  // without it, the English text is still better than none, so the reason becomes "At most 3. Read
  // ".
  it.each([
    ['Belegt', 'Error: Belegt'],
    [undefined, 'At most 3. Read '],
  ])(
    'if the app explains an error only in English, and the back end’s message is %j, a German user sees %j',
    async (errorMessage, text) => {
      getI18n().locale.value = 'de'
      const notice = noticed()
      reply = () => json({ errorMessage, translationKey: 'errors.limit', translationParams: [3] }, 400)
      await expect(sendApiRequest({ path: '/x' })).rejects.toBeDefined()
      expect(notice.mock.lastCall?.[0].text).toBe(`Failed to send request\n${text}`)
    },
  )

  // A notice is left out if the caller suppresses it, wholly or for this status, if the address
  // contains "login", or if the reply comes from another origin.
  it.each([
    [{ path: '/x', suppressNotifyErrors: true }, 404],
    [{ path: '/x', suppressNotifyErrors: [403, 404] }, 404],
    [{ path: '/login' }, 403],
    [{ path: '/x', baseDomain: foreign }, 400],
  ])('shows no notice for %j', async (options, status) => {
    const notice = noticed()
    reply = () => json({}, status)
    await expect(sendApiRequest(options)).rejects.toBeDefined()
    expect(notice).not.toHaveBeenCalled()
  })

  it('reports a server error to the error monitoring, without the stack trace and the sent values', async () => {
    noticed()
    const report = reported()
    reply = () => json({ errorMessage: 'Oops', stackTrace: 'at …' }, 500)
    // The stack trace is blanked in the reply's own record before the promise rejects with that
    // record, so the caller doesn't get it either.
    await expect(sendApiRequest({ path: '/x?token=1', data: { answer: 'I cry' } })).rejects.toEqual({
      errorMessage: 'Oops',
      stackTrace: '',
    })
    // The address is reported without its query, which held a token, and the data is reduced to
    // its field names.
    expect(report).toHaveBeenCalledWith(
      `Request failed with status 500: ${config.APP_BASE_PATH}/rest/x`,
      'error',
      {
        data: ['answer'],
        response: { errorMessage: 'Oops', stackTrace: '' },
      },
    )
  })

  // Without a reply the status is 0. That is reported like a 500, but `handleFailure` shows a
  // notice only if there is a response from the app.
  it('reports a network error to the error monitoring, but shows the user no notice', async () => {
    const notice = noticed()
    const report = reported()
    reply = () => Promise.reject(new TypeError('Failed to fetch'))
    await expect(sendApiRequest({ path: '/x' })).rejects.toBeInstanceOf(TransportError)
    expect(report).toHaveBeenCalledOnce()
    expect(notice).not.toHaveBeenCalled()
  })

  // The end of a session shows in two ways: a successful reply with a flag, which `send` itself
  // detects, and a failed one with a fixed text, which `handleFailure` detects.
  it.each([
    [() => json({ nosessionjspfile: true })],
    [() => new Response('Please relog !', { status: 500 })],
  ])('opens the login page when the session has ended', async (lost) => {
    noticed()
    reply = lost
    await expect(sendApiRequest({ path: '/x' })).rejects.toThrow('Not logged in')
    expect(pageLoads).toEqual(['/login'])
  })
})

it('rejects after its timeout, also in a browser without `AbortSignal.timeout`', async () => {
  // This `fetch` settles only when its signal aborts, so the test would hang if the timeout didn't
  // work.
  vi.stubGlobal(
    'fetch',
    (_url: string, { signal }: RequestInit) =>
      new Promise((_resolve, reject) =>
        signal?.addEventListener('abort', () => reject(signal.reason as Error)),
      ),
  )
  await expect(sendApiRequest({ path: '/x', timeout: 5 })).rejects.toMatchObject({ status: 0 })

  vi.stubGlobal('AbortSignal', {})
  // The freshly imported module has its own `TransportError` class, so an `instanceof` check
  // against the class imported above would fail. The message is compared instead.
  vi.resetModules()
  const { transmit } = await import('./transport')
  const request = { url: '/x', method: 'GET', headers: new Headers(), data: undefined, cookies: true }
  await expect(transmit({ ...request, timeout: 5 })).rejects.toThrow('No reply within 5 ms')
})

it('shows one loading bar for all requests', async () => {
  vi.useFakeTimers()
  const [start, increment, stop] = (['start', 'increment', 'stop'] as const).map((name) =>
    vi.spyOn(LoadingBar, name),
  )
  // The ticker starts the bar again whenever it isn't active. Without this flag, each tick would
  // add a call of `start`, and the count at the end would be wrong.
  start?.mockImplementation(() => void (LoadingBar.isActive = true))
  let answer = () => {}
  reply = () => new Promise((resolve) => (answer = () => resolve(json({}))))

  const first = sendApiRequest({ path: '/x' })
  // The second request overwrites `answer`, so the function that ends the first one has to be kept
  // here.
  const answerFirst = await vi.waitFor(() => answer)
  const second = sendApiRequest({ path: '/y' })
  vi.advanceTimersByTime(300)
  // Three ticks of 100 ms with two pending requests give 10 * 2 * 1 = 20, then 40 and 60.
  expect(increment?.mock.calls).toEqual([[20], [40], [60]])

  answerFirst()
  await first
  // One request is still pending, so the count falls from 2 to 1 and the bar goes on.
  expect(stop).not.toHaveBeenCalled()
  answer()
  await second
  expect(increment).toHaveBeenLastCalledWith(100)
  expect([start?.mock.calls.length, stop?.mock.calls.length]).toEqual([1, 1])
})

it("uses the back end from the settings on the website's server, without a token or a notice", async () => {
  // `appHost` stands for a value that a visitor's request could forge. The request must go to
  // `backEnd` regardless.
  vi.stubGlobal('ssrVariables', { appHost: 'forged.example', backEnd: 'https://my.orvia.example' })
  localStorage.setItem('SSOcookie', 'token')
  const notice = vi.spyOn(notify, 'notice')
  reply = () => json({ errorCode: 1 }, 400)
  // On the server, `handleFailure` isn't involved, so even status 400 rejects with the
  // `TransportError` and not with the bare body.
  await expect(sendServerApiRequest({ path: '/x' })).rejects.toMatchObject({ response: { status: 400 } })
  expect(sent[0]).toMatchObject({
    url: 'https://my.orvia.example/rest/x',
    credentials: 'omit',
  })
  expect(sent[0]?.headers.get('SSOcookie')).toBeNull()
  expect(notice).not.toHaveBeenCalled()

  // Without the variables of a page being rendered, the address falls back to the website's base
  // path.
  vi.stubGlobal('ssrVariables', undefined)
  await expect(sendServerApiRequest({ path: '/x' })).rejects.toBeDefined()
  expect(sent[1]?.url).toBe(`${config.WEBSITE_BASE_PATH}/rest/x`)
})
