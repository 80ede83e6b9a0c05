import { expect, it, vi } from 'vitest'
import { answerRequests } from '../../../tests/support/replies'
import { hadNoReply, transmit } from './transport'

vi.mock('@/core/build', async (original) => ({ ...(await original<object>()), isWebsite: true }))

const lost = new TypeError('Load failed')
const request = {
  url: '/x',
  method: 'GET',
  headers: new Headers(),
  data: undefined,
  timeout: 0,
  cookies: true,
}

const wifiLogin = '<!DOCTYPE html><title>Welcome to our Wi-Fi</title>'
it.each([
  ['a web page', 200, wifiLogin, true],
  ['a failure of the gateway', 503, wifiLogin, true],
  ['a failure of the back end', 500, '{}', false],
  ['a refusal', 404, '{}', false],
])('%s (status %i, "%s") counts as no reply: %s', async (_, status, text, expected) => {
  answerRequests({ 'GET /x': new Response(text, { status }) })
  expect(hadNoReply(await transmit(request).catch((error) => error))).toBe(expected)
})

it('returns texts with some HTML, and any page that is wanted as a file', async () => {
  const text = '<p>Hello</p>'
  answerRequests({ 'GET /x': () => new Response(text) })
  expect(await transmit(request)).toBe(text)
  answerRequests({ 'GET /x': new Response(wifiLogin) })
  expect(await transmit({ ...request, asBlob: true })).toMatchObject({ size: wifiLogin.length })
})

/** Sends a request that gets no reply, and returns after how many seconds it fails. `meanwhile` runs before that. */
async function secondsToFailure(meanwhile = () => {}): Promise<number> {
  const start = Date.now()
  const duration = transmit(request).catch(() => (Date.now() - start) / 1000)
  meanwhile()
  await vi.runAllTimersAsync()
  return duration as Promise<number>
}

it('waits with a failure only while the user leaves the page', async () => {
  vi.useFakeTimers()
  answerRequests({ 'GET /x': lost })
  expect(await secondsToFailure()).toBe(0)
  const leave = () => void dispatchEvent(new Event('beforeunload'))
  expect(await secondsToFailure(leave)).toBe(10)
  // A click on an e-mail address: the user stays on the page.
  leave()
  expect(await secondsToFailure()).toBe(0)

  // An iPhone leaves the page: there is no event, but every request fails.
  answerRequests({ '*': lost })
  expect(await secondsToFailure()).toBe(10)
  const comeBack = () => void dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  expect(await secondsToFailure(() => setTimeout(comeBack, 3000))).toBe(3)
})
