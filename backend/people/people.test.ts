// @vitest-environment node
import { describe, expect, it, vi } from 'vitest'
import { apiPath } from '@/core/requests/apiPath'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import type { Backend } from '../server/createServer'
import { push } from './messageSocket'
import { demoAccount, findSpecialist } from './records'
import { demoPassword } from './seed/newPerson'

/**
 * Hands the request straight to the back end, without a port or a network. The host is there
 * because a Request in Node needs a complete URL.
 */
const ask = (backend: Backend, path: string, options?: RequestInit) =>
  backend.fetch(new Request(`http://localhost${path}`, options))

/**
 * Takes the whole "email:password" text rather than two values, so that a test can leave out
 * either half or both.
 */
const logIn = (backend: Backend, credentials: string) =>
  ask(backend, '/Auth/login', { method: 'POST', headers: { Authorization: `Basic ${btoa(credentials)}` } })

/**
 * Each call logs in anew, so two calls for the same person give two separate sessions. The default
 * address belongs to the demo account "client".
 */
async function tokenOf(backend: Backend, email = 'maya@example.com') {
  const { SSOcookie } = await (await logIn(backend, `${email}:${demoPassword}`)).json()
  return SSOcookie as string
}

/**
 * This path answers without a valid session too, so an ended one gives false instead of an error.
 */
const isLogged = async (backend: Backend, token: string) =>
  (await ask(backend, '/rest/v2/public/islogged', { headers: { SSOcookie: token } })).json()

describe('login', () => {
  // The second row shows that capitals in the address don't matter. Only missing credentials get
  // an error code; a wrong password shares the status 403 but has none.
  it.each([
    [`maya@example.com:${demoPassword}`, 200, undefined],
    [`Maya@Example.com:${demoPassword}`, 200, undefined],
    ['', 403, 'NO_CREDENTIALS'],
    [`:${demoPassword}`, 403, 'NO_USERNAME'],
    ['maya@example.com:', 403, 'NO_PASSWORD'],
    ['maya@example.com:wrong', 403, undefined],
    [`nobody@example.com:${demoPassword}`, 405, undefined],
    [`ilinca-dobrescu@example.com:${demoPassword}`, 405, undefined],
    [`kenji@example.com:${demoPassword}`, 423, undefined],
    [`leila@example.com:${demoPassword}`, 428, undefined],
  ])('with "%s" gets the status %i and the error %s', async (credentials, status, errorCode) => {
    const reply = await logIn(createBackend(), credentials)
    expect(reply.status).toBe(status)
    expect((await reply.json()).errorCode).toBe(errorCode)
  })
})

describe('session', () => {
  // The URL matters for sockets, because a page can't set headers of its own when it opens one.
  it('is taken from the header, the cookie or the URL', async () => {
    const backend = createBackend()
    const token = await tokenOf(backend)
    const replies = await Promise.all([
      ask(backend, '/Auth/user/roles', { headers: { SSOcookie: token } }),
      ask(backend, '/Auth/user/roles', { headers: { Cookie: `SSOcookie=${token}` } }),
      ask(backend, `/Auth/user/roles?explicitAuth=${token}`),
    ])
    expect(replies.map((reply) => reply.status)).toEqual([200, 200, 200])
  })

  it('outlives a restart and a reset, and ends with the log-out', async () => {
    const token = await tokenOf(createBackend({ sessionKey: 'kept' }))
    // A second back end with the same key stands for the restarted server. It has never seen the
    // login, yet it accepts the token, while one with another key doesn't.
    const restarted = createBackend({ sessionKey: 'kept' })
    expect(await isLogged(restarted, token)).toBe(true)
    expect(await isLogged(createBackend({ sessionKey: 'other' }), token)).toBe(false)

    await ask(restarted, '/Auth/logout', { headers: { SSOcookie: token } })
    // The reset comes after the log-out to show that restoring the sample data doesn't bring an
    // ended session back.
    restarted.reset()
    expect(await isLogged(restarted, token)).toBe(false)
  })

  it('is reported as missing in JSON by newer services, and as text by older ones', async () => {
    const backend = createBackend()
    expect(await (await ask(backend, '/rest/v2/user/details/')).json()).toEqual({ nosessionjspfile: true })
    expect(await (await ask(backend, '/Auth/user/roles')).text()).toBe('Please relog !')
  })
})

it('mails people without a password a link to set one', async () => {
  const backend = createBackend()
  const post = (path: string, body: string) => ask(backend, path, { method: 'POST', body })
  const canLogin = async (email: string) => (await post('/rest/v2/public/account/canLogin', email)).json()

  expect(await canLogin('maya@example.com')).toBe(true)
  expect(await canLogin('ines@example.com')).toBe(false)
  const { outbox } = await (await ask(backend, '/_local.json')).json()
  // The exact list also proves that the question about Maya, who has a password, sent no mail.
  expect(outbox).toEqual([expect.objectContaining({ kind: 'mail', to: 'ines@example.com' })])

  const token = new URL(outbox[0].link).searchParams.get('token')!
  const recovery = apiPath`/rest/public/recoveryAccount/${token}`
  expect((await post(recovery, 'New-pass-1')).status).toBe(200)
  expect((await logIn(backend, 'ines@example.com:New-pass-1')).status).toBe(200)
  // The first use consumed the token, so the same link fails even with another acceptable
  // password.
  expect((await post(recovery, 'Other-pass-1')).status).toBe(400)
})

it.each(['change', 'reset'])('ends all other sessions after a %s of the password', async (way) => {
  const backend = createBackend()
  // The first two sessions belong to the same person and the third to somebody else. This tells
  // apart the session that makes the change, one that must end, and one that must not be touched.
  const [own, other, stranger] = [
    await tokenOf(backend),
    await tokenOf(backend),
    await tokenOf(backend, 'hannah@example.com'),
  ]
  // The socket is opened with the session that is going to end, so the test covers the live
  // connection as well as later requests.
  const address = new URL(`ws://localhost/rest/wsock/pemixMsgWebSocket?explicitAuth=${other}`)
  const listener = { send() {}, close: vi.fn() }
  ;(await backend.receiverOf(address))?.(listener)

  const post = (path: string, body: string) =>
    ask(backend, path, { method: 'POST', body, headers: { SSOcookie: own } })
  if (way === 'change') {
    const passwords = { oldPassword: demoPassword, newPassword: 'New-pass-1' }
    await post('/rest/v2/account/changePassword', JSON.stringify(passwords))
  } else {
    // Sets the token by hand, which spares the test the way through the mail. The request below
    // still carries the user's own session.
    demoAccount(backend, 'client').resetToken = 'mailed'
    await post('/rest/public/recoveryAccount/mailed', 'New-pass-1')
  }
  const { SSOcookie: later } = await (await logIn(backend, 'maya@example.com:New-pass-1')).json()
  const states = await Promise.all([own, other, stranger, later].map((token) => isLogged(backend, token)))
  // In the order of the tokens: the session that made the change stays, the person's other one
  // ends, the stranger's stays, and a login with the new password works.
  expect(states).toEqual([true, false, true, true])
  expect(listener.close).toHaveBeenCalledOnce()
})

it('restores the sample data on a reset', async () => {
  const backend = createBackend()
  const headers = { SSOcookie: await tokenOf(backend) }
  const language = async () =>
    (await (await ask(backend, '/rest/v2/user/details/', { headers })).json()).language

  await ask(backend, '/rest/v2/client/saveLanguage', { method: 'POST', headers, body: 'ro' })
  expect(await language()).toBe('RO')
  // A second back end still has the original language, so the sample data isn't shared between
  // instances. The next line checks that creating it left the first one unchanged.
  expect(demoAccount(createBackend(), 'client').details.language).toBe('EN')
  expect(await language()).toBe('RO')
  // The same token is used again after this, so the reset restores the language without logging
  // the user out.
  await ask(backend, '/_local/reset', { method: 'POST' })
  expect(await language()).toBe('EN')
})

it('pushes a message only to the open pages of the signed-in user whom it is for', async () => {
  const backend = createBackend()
  const sent: unknown[] = []
  const socket = { send: (text: string) => void sent.push(JSON.parse(text)), close() {} }
  const address = (token: string) =>
    new URL(`ws://localhost/rest/wsock/pemixMsgWebSocket?explicitAuth=${token}`)
  // A token that belongs to no session gets no receiver at all, so no connection comes about.
  expect(await backend.receiverOf(address('made-up'))).toBeUndefined()

  const { id, email } = demoAccount(backend, 'client')
  const receive = await backend.receiverOf(address(await tokenOf(backend, email)))
  const connection = receive?.(socket)
  // Text that isn't JSON must neither throw nor end the connection, since the ping after it still
  // has to be answered.
  connection?.receive('no JSON')
  connection?.receive('{"type":"ping"}')
  push(backend, id, { type: 'reload' })
  push(backend, demoAccount(backend, 'specialist').id, { type: 'for somebody else' })
  // From here on the page counts as closed, so the last push must not arrive.
  connection?.remove()
  push(backend, id, { type: 'too late' })
  // Compares the whole list, so a message for somebody else, a late one or a reply to the broken
  // text would make the test fail.
  expect(sent).toEqual([{ type: 'pong' }, { type: 'reload' }])
})

it('shows a person’s new name, photo and price in the account, the search, the profile and the slots', async () => {
  const backend = createBackend()
  const read = async (path: string) => (await askAs(backend, 'specialist')(path)).json()
  // Changes the record itself instead of sending requests. The replies below can show the new
  // values only if they are made from this record and not from copies.
  Object.assign(demoAccount(backend, 'specialist'), { lastName: 'Pop', photo: undefined })
  findSpecialist(backend, 'pemixUrl', 'andrei-munteanu')!.practice.price = 111

  // The title "Dr." appears in the user's own account but not in the search result below, which
  // shows the name to others.
  expect(await read('/rest/v2/user/details')).toMatchObject({ fullName: 'Dr. Andrei Pop', userPhoto: '' })
  const { content } = await read('/api/helpstore/v1/specialists')
  expect(content[0]).toMatchObject({ name: 'Andrei Pop', imgSrc: '', price: 111 })
  const { profile } = await read('/rest/v2/public/profile-page/andrei-munteanu/profile-model')
  expect(profile).toMatchObject({ lName: 'Pop', photoSrc: '', price: 111 })
  expect(await read('/rest/v2/public/availableSlots/2001')).toMatchObject({ price: 111 })
})
