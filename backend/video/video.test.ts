/*
 * Tests video sessions through the backend's own routes and sockets, without a browser or a
 * network. Each test gets a new backend and a session that has just started, held in `backend` and
 * `meeting`. Requests go through `ask`, and `connect` opens a socket whose replies are collected
 * for the test to read. Several tests change `meeting` directly, which works because it is the
 * very object in the backend's state.
 */
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import type { Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { outboxIn } from '../local/outbox'
import { demoAccount } from '../people/records'
import type { Backend } from '../server/createServer'
import type { SocketMessage } from '../server/sockets'

let backend: Backend
let meeting: Meeting

const ask = async (who: string, path: string, body?: unknown) =>
  (await askAs(backend, who)(path, body)).json()
const act = (who: string, action: string, body: unknown = { code: meeting.id }) =>
  ask(who, `/rest/v2/appointment/action/${action}`, body)
const videoData = (who: string, party = 'customer') =>
  ask(who, `/rest/v2/appointment/${meeting.id}/videoData/${party}`)

/**
 * Points `meeting` at the new session, so the helpers above use that one from then on.
 */
async function startSession(client = 'client') {
  const id = await ask(client, '/_local/video/session', { client })
  meeting = meetingsIn(backend).find((candidate) => candidate.id === id)!
}

/**
 * Resolves to undefined if the server refuses the connection. Messages and close codes land in the
 * same list, in the order they arrive.
 */
async function connect(path: string) {
  const heard: (SocketMessage | number)[] = []
  const receive = await backend.receiverOf(new URL(path, 'http://localhost'))
  const line = receive?.({ send: (text) => heard.push(JSON.parse(text)), close: (code) => heard.push(code) })
  const say = (type: string, data?: unknown) => line?.receive(JSON.stringify({ type, data }))
  // `news` empties the list, so each call returns only what came since the last one.
  return line && { say, news: () => heard.splice(0) }
}

/**
 * The result is undefined for someone without a role in the meeting, despite the `!`. One test
 * relies on that.
 */
async function heartbeat(who: string) {
  const token = await backend.env.sessions.start(demoAccount(backend, who).uuid)
  return (await connect(`/rest/wsock/pemixWebSocket/${meeting.id}?explicitAuth=${token}`))!
}

// Returns the promise, so that a test starts only once its session exists.
beforeEach(() => {
  backend = createBackend()
  return startSession()
})

const notAllowed = { errorCode: -1, errorMessage: 'You are not allowed to perform this operation!' }
const result = (type: string, errorCode: number) => ({ type, data: { errorCode } })

// Each row has the user, the action, a change to the meeting and the expected refusal. The first
// three rows fail because of the user's role, the others because of the meeting's status or end.
it.each<[string, string, Partial<Meeting>, object]>([
  ['company', 'joinAppointment', {}, notAllowed],
  ['client', 'startAppointment', {}, notAllowed],
  ['specialist', 'joinAppointment', {}, notAllowed],
  [
    'client',
    'joinAppointment',
    { status: 'BOOKED' },
    { errorCode: -1, errorMessage: expect.stringMatching(/not begun/) },
  ],
  ['client', 'joinAppointment', { status: 'CLOSED' }, { errorCode: -2434 }],
  ['specialist', 'startAppointment', { endDate: 1 }, { errorCode: -2434 }],
])('refuses the %s’s %s with %o', async (who, action, change, refusal) => {
  Object.assign(meeting, change)
  expect(await act(who, action)).toMatchObject(refusal)
})

it('gives strangers neither tokens nor a connection', async () => {
  expect([await videoData('company'), await videoData('client', 'provider')]).toEqual([
    notAllowed,
    notAllowed,
  ])
  expect(await heartbeat('company')).toBeUndefined()
  expect(await connect(`/_local/video/room/${meeting.id}?token=guess`)).toBeUndefined()
})

it('lets a client in only once the SMS code is entered', async () => {
  await startSession('join-code')
  expect(await act('join-code', 'joinAppointment')).toBe('+447700900456')
  const line = await heartbeat('join-code')
  const check = (code?: string) => act('join-code', 'checkJoinCode', [code, meeting.id, 'web'])

  // A wrong code must neither let the client in nor use up the right one, which is entered below.
  await check('wrong!')
  line.say('join')
  expect([line.news(), await videoData('join-code')]).toMatchObject([
    [result('joinAppointment', -1)],
    notAllowed,
  ])

  await check(outboxIn(backend)[0]?.code)
  line.say('join')
  expect([line.news(), meeting.status]).toMatchObject([[result('joinAppointment', 0)], 'STARTED'])
})

it('asks both participants for their status when they connect, and passes a status only to the other one', async () => {
  // The client connects first and hears nothing, as nobody is there yet. When the specialist
  // connects, both get `appDetails`.
  const [her, him] = [await heartbeat('client'), await heartbeat('specialist')]
  // The server has no handler for this type, so it causes no reply and reaches nobody.
  her.say('appDetails')
  her.say('partnerStatus', 'here')
  const details = { type: 'appDetails' }
  expect([her.news(), him.news()]).toEqual([[details], [details, { type: 'partnerStatus', data: 'here' }]])
})

it('closes the session when the other participant agrees, and doesn’t end it again at its end time', async () => {
  const [her, him] = [await heartbeat('client'), await heartbeat('specialist')]
  her.say('join')
  him.say('start')
  him.say('sendCloseRequest')
  for (const line of [her, him]) line.news()

  // Only the specialist has asked to close. His own "yes" is refused because the client made no
  // request, her first one closes the meeting, and her second finds the request already answered.
  for (const line of [him, her, her]) line.say('answerCloseRequest', { data: 'yes' })
  // Makes the closed meeting overdue, so the tick would change its status to AUTO CLOSED if it
  // looked at the end time alone.
  meeting.endDate = 1
  backend.tick()
  const yes = (errorCode: number) => result('answerCloseRequestYES', errorCode)
  expect([him.news(), her.news(), meeting.status]).toMatchObject([[yes(-1)], [yes(0), yes(-1)], 'CLOSED'])
})

it('ends a session at its end time, and only once', async () => {
  const her = await heartbeat('client')
  meeting.endDate = Date.now()
  backend.tick()
  // The second tick must not send `autoEnd` again.
  backend.tick()
  expect([her.news(), meeting.status]).toEqual([[{ type: 'autoEnd' }], 'AUTO CLOSED'])
})
