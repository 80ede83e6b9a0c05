/*
 * Tests the message socket as a whole, from a fake WebSocket to the notices, events and requests
 * that result. `beforeEach` creates and starts a new socket with fake timers, a new store and
 * prepared replies, and the tests then play the server through `latest()`. Time only moves when a
 * test advances it, so pings, retries and reconnections happen at exact moments.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { setStore } from '@/core/sharedInstances'
import { createStore, type AppStore } from '@/store'
import { useTexts } from '../../../tests/support/core'
import { FakeSocket } from '../../../tests/support/fakeSocket'
import { answerRequests, type Asked } from '../../../tests/support/replies'
import { eventBus } from '../eventBus'
import { notify } from '@/core/notices/notify'
import { createMessageSocket, type MessageSocket } from '.'

const SECOND = 1000
let socket: MessageSocket
let store: AppStore
let asked: Asked[]
let events: string[]
/**
 * Collects the first argument of each call, grouped by kind and not in the order of the calls.
 */
const notices = () =>
  [notify.info, notify.custom, notify.success].flatMap((kind) =>
    vi.mocked(kind).mock.calls.map(([notice]) => notice),
  )
/**
 * A reconnection adds another fake socket, so this must be called anew each time to get the
 * current one.
 */
const latest = () => FakeSocket.opened.at(-1)!

beforeEach(async () => {
  vi.useFakeTimers()
  vi.stubGlobal('WebSocket', FakeSocket)
  FakeSocket.opened = []
  window.deviceInBackground = false
  localStorage.setItem('SSOcookie', 'a b')
  useTexts()
  setStore((store = createStore()))
  // The path "*" answers the requests that have no reply of their own, here with an empty list.
  asked = answerRequests({ 'GET /rest/v2/client/showMessageNotification': true, '*': [] })
  // The real functions return one that closes the notice, so the replacements return an empty
  // function that can be called.
  for (const kind of ['info', 'custom', 'success'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
  events = []
  for (const name of [
    'reload',
    'newMessage',
    'messageWebsocketClosed',
    'messageWebsocketReconnected',
  ] as const) {
    eventBus.on(name, () => events.push(name))
  }
  window.history.replaceState(null, '', '/customer')
  socket = createMessageSocket({ pemixRoute: vi.fn(), currentRoute: () => ({ name: 'index', params: {} }) })
  socket.init()
  // Advancing by zero lets waiting promises finish. The setting has then arrived, and without it
  // `sendMessage` would show no notice.
  await vi.advanceTimersByTimeAsync(0)
})

// The bus outlives each test. Listeners that stayed would add later events to `events` a second
// time.
afterEach(() => void eventBus.removeAllListeners())

it('keeps a single connection open, and sends a ping after each answer', async () => {
  expect(socket.isLost()).toBe(false)
  expect(latest().address).toBe('ws://localhost:3000/rest/wsock/pemixMsgWebSocket?explicitAuth=a%20b')
  latest().open()
  // A second `init` must not open another connection, which the length of 1 below confirms.
  socket.init()
  // Opening sends one ping, and each of the four rounds sends one more, although eight answers
  // arrive: 1 + 4 = 5.
  for (let round = 0; round < 4; round++) {
    // Some servers answer twice.
    latest().receive('pong')
    latest().receive('pong')
    await vi.advanceTimersByTimeAsync(15 * SECOND)
  }
  expect(FakeSocket.opened).toHaveLength(1)
  expect(latest().sent).toEqual(['ping', 'ping', 'ping', 'ping', 'ping'])
})

it('replaces a connection if the server stops answering, but not while the app is in the background', async () => {
  latest().open()
  latest().receive('pong')
  window.deviceInBackground = true
  // Without an answer the connection is closed with 3002 during this time, but no second one is
  // opened while the app is in the background.
  await vi.advanceTimersByTimeAsync(38 * SECOND)
  expect(FakeSocket.opened.map(({ closedWith }) => closedWith)).toEqual([3002])

  window.deviceInBackground = false
  // Back in the foreground, a new connection is created within eight seconds. It counts as lost
  // until it has opened.
  await vi.advanceTimersByTimeAsync(8 * SECOND)
  expect(FakeSocket.opened).toHaveLength(2)
  expect(socket.isLost()).toBe(true)
  latest().open()
  expect(socket.isLost()).toBe(false)
  expect(events).toEqual(['messageWebsocketClosed', 'messageWebsocketReconnected'])
})

it('doesn’t count a connection as lost that a gateway has accepted and then closed', async () => {
  latest().open()
  // 1006 is the standard code for a connection that ended without a closing handshake. No answer
  // has come yet, so this connection has never proved to work.
  latest().lose(1006)
  expect(socket.isLost()).toBe(false)
  await vi.advanceTimersByTimeAsync(38 * SECOND)
  latest().open()
  // This answer makes the difference: the same closure now counts as a loss.
  latest().receive('pong')
  latest().lose(1006)
  expect(socket.isLost()).toBe(true)
})

it('restores a lost connection only after the user has left the payment page', async () => {
  latest().open()
  window.history.replaceState(null, '', '/customer/booking/payment/1')
  // 3 is the standard state CLOSED. It is set directly, so no close event tells the socket about
  // it.
  latest().readyState = 3
  await vi.advanceTimersByTimeAsync(60 * SECOND)
  expect(FakeSocket.opened).toHaveLength(1)

  window.history.replaceState(null, '', '/customer')
  await vi.advanceTimersByTimeAsync(8 * SECOND)
  expect(FakeSocket.opened).toHaveLength(2)
})

it('tries again after five seconds to send a message if the connection wasn’t open', async () => {
  const message = JSON.stringify({ type: 'typing' })
  // The fake socket isn't open yet, so the first attempt fails and the text has to wait for the
  // retry.
  socket.send(message)
  latest().open()
  await vi.advanceTimersByTimeAsync(5 * SECOND)
  // The ping comes first because opening sends it at once, while the message waits for its five
  // seconds.
  expect(latest().sent).toEqual(['ping', 'typing'])
})

// Each row holds the type, the data, the expected notice and the expected events. The second row
// has an empty `fromName`, so the name comes from `sender`. The user's own message and a booking
// without an id lead to no notice.
it.each([
  ['sendMessage', { id: 4, fromName: 'Ana' }, { text: expect.stringMatching(/ Ana$/) }, ['newMessage']],
  [
    'sendMessage',
    { id: 4, fromName: '', sender: '4;Ion' },
    { text: expect.stringMatching(/ Ion$/) },
    ['newMessage'],
  ],
  ['sendMessage', { id: 4, fromName: 'Me', myOwnMessage: true }, undefined, []],
  ['bookAppointment', { appID: 'x', specialistUrl: 'ana' }, { code: 'BOOK_NOTIFICATION' }, []],
  ['bookAppointment', {}, undefined, []],
  ['joinAppointment', 'x', { code: 'JOIN_NOTIFICATION' }, ['reload']],
  ['appStatusUpdated', undefined, undefined, ['reload']],
  ['unknown', {}, undefined, []],
])(
  'after the message %s with %o, shows the right notice and informs the screens',
  (type, data, notice, raised) => {
    const receiver = vi.fn()
    // Both receivers use the key "screen", so only the second may be called.
    socket.addCallBack('screen', vi.fn())
    socket.addCallBack('screen', receiver)
    latest().receive(type, data)

    expect(notices()).toEqual(notice ? [expect.objectContaining(notice)] : [])
    expect(events).toEqual(raised)
    // The receiver gets each message exactly once, even one of an unknown type or one that shows
    // no notice.
    expect(receiver).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ type }))
  },
)

it('ignores a message that is not valid JSON', () => {
  expect(() => latest().onmessage?.({ data: '{' })).not.toThrow()
})

it('rejects the right request for help with the button in its notice', async () => {
  store.commit('proactiveSearch/updateProNotifications', [{ proSearchID: 1 }, { proSearchID: 2 }])
  socket.addProactiveSearchNotification({ proSearchID: 1, clientName: 'Maya' })
  socket.addProactiveSearchNotification({ proSearchID: 2, clientName: 'Ravi' })
  // The first call belongs to request 1, and the second action in its notice is the reject button.
  // Request 2 is shown later, so a handler that used the latest request would send the wrong id.
  const [, reject] = vi.mocked(notify.custom).mock.calls[0]![0].actions!
  reject!.handler!()
  await vi.advanceTimersByTimeAsync(0)

  const answers = asked.filter(({ request }) => request.includes('respondToProactiveSearch'))
  expect(answers.map(({ body }) => body)).toEqual([{ id: 1, data: '' }])
})

// If sending the answer fails, the list of open requests decides what the user is told. With
// request 1 still in it, an error is shown. If it is gone, or the list can't be loaded either, a
// neutral notice appears.
it.each([
  ['is still open', [{ proSearchID: 1 }], 'error'],
  ['is no longer open', [], 'notice'],
  ['can’t be checked', new TypeError('No network'), 'notice'],
] as const)(
  'after an answer without a reply from the back end, shows the right notice if the question %s',
  async (_, questions, kind) => {
    const told = (['error', 'notice'] as const).map((name) =>
      vi.spyOn(notify, name).mockReturnValue(() => {}),
    )
    answerRequests({
      'POST /rest/v2/specialist/respondToProactiveSearch': new TypeError('No network'),
      'GET /rest/clientDashboard/proactiveSearchNotifications': questions,
    })
    expect(await socket.respondToNotification(1, 'I can help')).toBe(false)
    expect(told.map(({ mock }) => mock.calls.length)).toEqual(kind === 'error' ? [1, 0] : [0, 1])
    expect(notify.success).not.toHaveBeenCalled()
  },
)

// The back end refuses the answer with status 400, and its list now holds only request 2, so
// request 1 must leave the store too.
it('removes a request for help from the list if the answer is refused because another device has answered', async () => {
  store.commit('proactiveSearch/updateProNotifications', [{ proSearchID: 1 }, { proSearchID: 2 }])
  answerRequests({
    'POST /rest/v2/specialist/respondToProactiveSearch': Response.json({}, { status: 400 }),
    'GET /rest/clientDashboard/proactiveSearchNotifications': [{ proSearchID: 2 }],
  })
  await socket.respondToNotification(1, 'I can help')
  await vi.advanceTimersByTimeAsync(0)
  expect(store.state.proactiveSearch.proNotifications).toEqual([{ proSearchID: 2 }])
})

it('closes the notice of a request for help that was answered, closed or rejected', async () => {
  const shown = new Set<unknown>()
  // The replacement tracks open notices by their group: showing one adds it, and the returned
  // function removes it.
  vi.mocked(notify.custom).mockImplementation(({ group }) => {
    shown.add(group)
    return () => void shown.delete(group)
  })
  const requests = [1, 2, 3].map((proSearchID) => ({ proSearchID, clientName: 'Ana' }))
  answerRequests({ '*': requests })
  requests.forEach(socket.addProactiveSearchNotification)
  await vi.advanceTimersByTimeAsync(0)

  // Three ways to close a notice follow, one for each request: an answer, a message from the back
  // end and a rejection.
  await socket.respondToNotification(1, 'I can help')
  expect([...shown]).toEqual(['PROACTIVE_SEARCH_2', 'PROACTIVE_SEARCH_3'])
  latest().receive('proactiveSearchFinished', 3)
  expect([...shown]).toEqual(['PROACTIVE_SEARCH_2'])
  await socket.removeAll([2])
  expect([...shown]).toEqual([])
})
