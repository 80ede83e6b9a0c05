/*
 * Runs the video page against a fake socket, a fake native bridge and replaced replies, and
 * records what the page does in shared arrays. A customer joins by request, then the socket opens
 * and confirms with "joinAppointment", then the credentials are loaded, and then `initSession` and
 * `sessionConnect` go to the plugin. `open` stops before the socket opens, and `enter` goes all
 * the way into the call. From there, the tests raise plugin events, socket messages or closings,
 * and compare dialogs, toasts, page loads and commands.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { App } from 'vue'
import { eventBus } from '@/core/eventBus'
import { addLeaveGuard } from '@/core/navigation/leaving'
import { notify } from '@/core/notices/notify'
import { ModalRateAppointment } from '@/features/sessionFeedback'
import type { VideoEvents } from '@/plugins/openTokPlugin'
import { watchPageLoads } from '../../../tests/support/core'
import { FakeSocket } from '../../../tests/support/fakeSocket'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../tests/support/replies'
import VideoSessionPage from './VideoSessionPage.vue'

/**
 * `vi.mock` is moved above the imports, so the mock that its factory uses has to be created in
 * `vi.hoisted` to exist by then.
 */
const { createNps } = vi.hoisted(() => ({ createNps: vi.fn(async () => {}) }))
vi.mock('@/features/survey', () => ({ createNps }))
vi.mock('@/features/sessionFeedback', () => ({
  ModalRateAppointment: { render: () => 'rating' },
  ModalTagAppointments: { render: () => 'tags' },
}))

const browsers = 'GET /rest/v2/public/opentokUnsupportedBrowsers'
const join = 'POST /rest/v2/appointment/action/joinAppointment'
const checkCode = 'POST /rest/v2/appointment/action/checkJoinCode'
const credentials = 'GET /rest/v2/appointment/7/videoData/customer'
const list = '/customer/appointments/list?appID=7'
const network = 'Network problems detected. Please try to join again the video conference'

let asked: Asked[]
let loads: string[]
let toasts: string[]
let dialogs: { message: string; button?: string; dismiss(button?: number): void }[]
let commands: string[]
/**
 * Maps a plugin action to the error with which it fails. Actions that aren't listed succeed.
 */
let failingCommands: Record<string, string>

const socket = () => FakeSocket.opened[0]!
const timesAsked = (request: string) => asked.filter((one) => one.request === request).length
const said = () => dialogs.map(({ message }) => message.replace('Reason: ', ''))
/**
 * Returns a function, so that each retry gets a new `Response`. The body of a response can be read
 * only once.
 */
const refusal =
  (body: object, status = 400) =>
  () =>
    Response.json(body, { status })

/**
 * Calls the global handler through which the plugin reports an event. For example, "CloseButton"
 * becomes `onCloseButtonReceived`.
 */
function raise(name: keyof VideoEvents, ...args: unknown[]) {
  Reflect.apply(window.OpenTokPlugin![`on${name}Received`], undefined, args)
}

const exec: Cordova['exec'] = (success, failure, _, action, args) => {
  // Signals are recorded with their arguments, so that tests can check what the other participant
  // is told. Other actions are recorded by name alone.
  commands.push(action === 'signalWithType' ? args.join(' ') : action)
  // The answer comes after `exec` has returned, as from a real native bridge, so the page can't
  // rely on an immediate callback.
  queueMicrotask(() => {
    if (action in failingCommands) return failure(failingCommands[action])
    success('OK')
    // Success only means that the command was accepted. The connection itself is reported by a
    // separate event, as is its end.
    if (action === 'sessionConnect') raise('SessionDidConnect')
    if (action === 'disconnect') raise('SessionDidDisconnect')
  })
}

beforeEach(() => {
  // Only these timers are replaced. Promises and microtasks still run by themselves, while waits
  // pass only when a test moves the clock.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
  history.replaceState(null, '', '/customer-videoconference?idApp=7')
  // The plus sign shows whether the token is encoded in the socket's address, since a raw plus in
  // a query can be read as a space.
  localStorage.setItem('SSOcookie', 'se+cret')
  createNps.mockClear()
  loads = watchPageLoads()
  toasts = []
  dialogs = []
  commands = []
  failingCommands = {}
  FakeSocket.opened = []

  vi.stubGlobal('WebSocket', FakeSocket)
  vi.stubGlobal('cordova', { exec })
  vi.stubGlobal('device', { platform: 'Android', version: '14' })
  window.plugins = { ...window.plugins, toast: { showWithOptions: ({ message }) => toasts.push(message) } }
  // Both kinds of dialog go into one list, and a test answers them by calling `dismiss`. For
  // `confirm`, the buttons count from 1, and 0 means that the dialog was closed without a button.
  navigator.notification = {
    alert: (message, dismiss = () => {}, _, button) => dialogs.push({ message, dismiss, button }),
    confirm: (message, dismiss = () => {}) => dialogs.push({ message, dismiss }),
  }
})

async function open(replies = {}, userRole = 'cust') {
  // The replies passed by a test come last, so they override the defaults with the same key.
  asked = answerRequests({
    [browsers]: [],
    [join]: 'NO_TWO_FACTOR_AUTHENTICATION',
    [credentials]: { apiKey: 'key', sessionId: 'id', token: 'token', partnerName: 'Andrei' },
    '*': true,
    ...replies,
  })
  const wsObj = { install: (app: App) => app.provide('wsObj', { init() {} }) }
  const page = await mountApp(VideoSessionPage, { props: { userRole }, plugins: [wsObj] })
  // Moves no time, but lets the requests made on opening settle, along with timers that are due at
  // once.
  await vi.advanceTimersByTimeAsync(0)
  return page
}

/**
 * The socket has to open and confirm the joining before the page loads the credentials and starts
 * the call.
 */
async function enter(replies = {}) {
  const page = await open(replies)
  socket().open()
  socket().receive('joinAppointment', { errorCode: 0 })
  await flushPromises()
  return page
}

describe('joining', () => {
  const stranger = { errorCode: -1, errorMessage: 'You are not allowed to perform this operation!' }
  // Each row gives the reply, the number of attempts and the text. A passed deadline is final and
  // is asked about once, while the other failures are tried three times before the user is told.
  // The code -1 alone is ambiguous, so its message decides between "cannot attend" and "not
  // ready".
  it.each([
    [refusal({ errorCode: -2434 }), 1, 'Your meeting reached the deadline'],
    [refusal(stranger), 3, 'You cannot attend this meeting'],
    [refusal({ errorCode: -1 }), 3, 'This meeting is not ready'],
    [refusal({ translationKey: 'generic.retry' }, 500), 3, 'Retry'],
    [refusal({ translationKey: 'generic.retry' }, 403), 3, 'Retry'],
    [new TypeError('offline'), 3, network],
  ])('tells why it fails, and then opens the appointments (%#)', async (reply, requests, text) => {
    await open({ [join]: reply })
    expect([timesAsked(join), said()]).toEqual([requests, [expect.stringContaining(text)]])
    dialogs[0]?.dismiss()
    expect(loads).toEqual([list])
  })

  it('works without the list of unsupported browsers, and sends a status, the device’s data and "join"', async () => {
    await open({ [browsers]: refusal({}, 500) })
    socket().open()
    expect(socket().address).toMatch(/\/pemixWebSocket\/7\?explicitAuth=se%2Bcret$/)
    expect(socket().sent).toEqual(['partnerStatus', 'recordStreamEvent', 'join'])
  })

  it('never asks a specialist for a code', async () => {
    // For a customer, a phone number as the reply leads to the field for the code. A specialist
    // must go straight on to "start".
    await open({ 'POST /rest/v2/appointment/action/startAppointment': '+40700' }, 'prov')
    socket().open()
    expect(socket().sent).toContain('start')
  })

  it('sends a code exactly as typed, only if it has six characters, and only once after a double tap', async () => {
    const info = vi.spyOn(notify, 'info')
    await open({ [join]: '+40700' })
    // The first two codes have the wrong length and cause the two notices. The last two are equal
    // and stand for the double tap. Their leading space counts as a character, so trimming would
    // make a valid code too short.
    for (const code of ['12345', '       ', ' 12345', ' 12345']) {
      const field = Object.assign(document.querySelector('input')!, { value: code })
      field.dispatchEvent(new Event('input'))
      document.querySelector<HTMLElement>('[data-tst-field=VERIFY_CODE]')?.click()
    }
    await flushPromises()
    expect(info).toHaveBeenCalledTimes(2)
    expect(asked.filter(({ request }) => request === checkCode).map(({ body }) => body)).toEqual([
      [' 12345', '7', 'web'],
    ])
    expect(FakeSocket.opened).toHaveLength(1)
  })

  // The three steps fail in different places, the first in a request and the others in the plugin,
  // but must end in the same message.
  it.each(['credentials', 'initSession', 'sessionConnect'])('says once that %s has failed', async (step) => {
    failingCommands = { [step]: 'No' }
    await enter(step === 'credentials' ? { [credentials]: refusal({}, 500) } : {})
    dialogs[0]?.dismiss()
    await flushPromises()
    // A closing with 1005 opens the appointments by itself, so a page that still listened would
    // load the list a second time.
    socket().lose(1005)
    expect([said(), loads]).toEqual([[network], [list]])
  })

  it('shows an error message if the URL contains no appointment', async () => {
    history.replaceState(null, '', '/customer-videoconference')
    await open()
    expect([said(), asked]).toEqual([[network], []])
  })

  it.each([
    [{ errorCode: -1, translationKey: 'meetingExpired' }, 'Your meeting reached the deadline'],
    [undefined, network],
  ])('starts no call if the back end refuses it with %o', async (result, text) => {
    // The socket isn't opened here, because the confirmation alone decides whether the credentials
    // are requested.
    await open()
    socket().receive('joinAppointment', result)
    expect([said(), timesAsked(credentials)]).toEqual([[expect.stringContaining(text)], 0])
  })

  it('starts no call if the socket is lost while the credentials are loading', async () => {
    // The reply stays pending until `arrive` is called, which lets the socket close in between.
    const { reply, arrive } = laterReply()
    await enter({ [credentials]: reply })
    socket().lose(1006)
    arrive({ token: 'late' })
    await flushPromises()
    // The late credentials must not reach the plugin: "ready" was sent before, and no
    // `initSession` follows it.
    expect([dialogs, commands]).toMatchObject([[{ button: 'Yes' }], ['ready']])
  })

  it('is cancelled with the "Back" button', async () => {
    await open({ [join]: '+40700' })
    document.dispatchEvent(new Event('backbutton'))
    expect(loads).toEqual([list])
  })
})

describe('the heartbeat', () => {
  it('ends the session if the back end has left five heartbeats in a row unanswered', async () => {
    await enter()
    // Heartbeats go out every six seconds, so four have been sent by now. The answer below sets
    // the count of unanswered ones back to zero.
    vi.advanceTimersByTime(24_000)
    socket().receive('heartbeat')
    // Five more follow, at 30, 36, 42, 48 and 54 seconds, which makes nine. The session still runs
    // one millisecond before the minute.
    vi.advanceTimersByTime(35_999)
    expect([socket().sent.filter((type) => type === 'heartbeat').length, socket().closedWith]).toEqual([
      9,
      undefined,
    ])
    await vi.advanceTimersByTimeAsync(1)
    // At 60 seconds the page closes the socket itself, with 3002. It shows one message and opens
    // no second socket.
    expect([socket().closedWith, said(), FakeSocket.opened.length]).toEqual([3002, [network], 1])
  })

  // Most codes count as network trouble and wait for the user to read the message. The code 1008
  // has its own text, and 1005 leads to the appointments without a message. In every case the
  // video must be disconnected too, as it doesn't depend on the socket.
  it.each([
    [1000, [network], []],
    [1001, [network], []],
    [1002, [network], []],
    [1006, [network], []],
    [1011, [network], []],
    [1014, [network], []],
    [1008, ['You have been disconnected by logging in to a different browser.'], []],
    [1005, [], [list]],
  ])('after the socket was closed with code %i, shows the messages %j', async (code, texts, pages) => {
    await enter()
    socket().lose(code)
    await flushPromises()
    expect([said(), loads, commands.at(-1)]).toEqual([texts, pages, 'disconnect'])
  })

  it('keeps the session’s token out of the console and of error reports', async () => {
    const logs = (['log', 'warn', 'error'] as const).map((level) => vi.spyOn(console, level))
    await enter()
    // The event's target is the socket, whose address contains the token, so logging or reporting
    // the whole event would reveal it.
    socket().onerror?.({ type: 'error', target: socket() })
    expect(asked.at(-1)?.body).toEqual({ id: '7', data: 'Web socket error, error' })
    // "cret" is the part of the token that stays the same when it is encoded, so both forms are
    // detected.
    expect(JSON.stringify(logs.map(({ mock }) => mock.calls))).not.toContain('cret')
  })

  it('answers the other participant’s message "videoProvider" at most once in ten seconds', async () => {
    await enter()
    // The pauses add up, so the messages arrive after 0, 5 and 12 seconds. The second falls within
    // ten seconds of the first answer, and the third doesn't.
    const answers = [0, 5000, 7000].map((pause) => {
      vi.advanceTimersByTime(pause)
      // Emptied after the clock has moved, so that heartbeats sent during the pause aren't counted
      // as answers.
      socket().messages = []
      socket().receive('partnerStatus', { message: '{"type":"videoProvider"}' })
      return socket().sent.length
    })
    expect(answers).toEqual([1, 0, 1])
  })
})

describe('in the call', () => {
  it('sends no sound or video until both permissions are known, and then explains a refused camera', async () => {
    await enter()
    raise('MicrophoneRequestPermissionResult', true)
    vi.advanceTimersByTime(2000)
    // The camera's result is still open, so a granted microphone alone must not start publishing,
    // however long it takes.
    expect(commands).not.toContain('publish')
    raise('CameraRequestPermissionResult', false)
    vi.advanceTimersByTime(500)
    // A refused camera doesn't stop the sound: publishing starts first, and the explanation
    // follows later.
    expect([commands.at(-1), dialogs]).toEqual(['publish', []])
    vi.advanceTimersByTime(5000)
    dialogs[0]?.dismiss(1)
    await flushPromises()
    // The first button closes the explanation and keeps the user in the call.
    expect([dialogs.length, loads]).toEqual([1, []])
  })

  it('shows one dialog and leaves the page when both devices are refused', async () => {
    // Here the plugin reports the refusal as a failed `initSession`, not through the two
    // permission events, and this must not add the network message.
    failingCommands = { initSession: 'Permission/s denied.' }
    await enter()
    vi.advanceTimersByTime(5000)
    dialogs[0]?.dismiss(0)
    await flushPromises()
    expect([said(), loads]).toEqual([[expect.stringContaining('Microphone access is required')], [list]])
  })

  // Rows without a text expect no toast. They include a signal that isn't JSON, which must not
  // throw, and the type "constructor", which every plain object inherits and which a careless
  // lookup of handlers would find. The flag `muted` may come as a string or as a boolean.
  it.each<[Parameters<typeof raise>, string?]>([
    [['CloseButton'], 'Your partner is not online'],
    [['ReceivedSignalType', 'TRACK_MUTE_CHANGED', '{"muted":"true","type":"audio"}'], 'his microphone'],
    [['ReceivedSignalType', 'TRACK_MUTE_CHANGED', '{"muted":false,"type":"audio"}']],
    [['ReceivedSignalType', 'appStateNotice', '{"value":"background"}'], 'in background'],
    [['ReceivedSignalType', 'videoTestStarted', '{}'], 'The Specialist is testing'],
    [['ReceivedSignalType', 'closeAppAnswer', 'no JSON']],
    [['ReceivedSignalType', 'constructor', '{}']],
    [['SubscriberVideoDisableWarning', 's'], 'may be turned off soon'],
    [['SubscriberVideoDisabled', 3], 'has been turned off'],
    [['SubscriberVideoDisabled', 'publishVideo']],
  ])('after the event %j, shows the toast %s', async (event, text) => {
    await enter()
    raise(...event)
    expect(toasts).toEqual(text ? [expect.stringContaining(text)] : [])
  })

  it('the session can still be ended if the other participant has come back before the old connection ends', async () => {
    await enter()
    // Returns 1 if the close button offers to end the session, and 0 if it finds no partner and
    // shows a toast instead.
    const close = () => {
      dialogs = []
      raise('CloseButton')
      return dialogs.length
    }
    socket().receive('partnerStatus', { message: '{"type":"partnerJoining"}' })
    raise('ConnectionDestroyed')
    // A partner who is only about to join has no stream yet, so there is nobody to ask about
    // ending the session.
    expect(close()).toBe(0)
    toasts = []

    // After a reconnection, the new stream can start before the old one ends, so both exist for a
    // while.
    for (const stream of ['old', 'new']) raise('StreamCreated', stream)
    await flushPromises()
    raise('StreamDestroyed', 'old')
    raise('ConnectionDestroyed')
    // The end of "old" is announced, but "new" is still there, so the partner counts as present
    // and the dialog opens.
    expect([toasts, close()]).toEqual([['Specialist has left the conference!'], 1])
    // The second button leaves the session running, which the steps below need.
    dialogs[0]?.dismiss(2)
    await flushPromises()

    raise('ConnectionDestroyed')
    raise('StreamDestroyed', 'new')
    expect(close()).toBe(0)
    // The departure of "new" is announced once, although two events report it. The other toast
    // comes from `close`.
    expect(toasts.slice(1)).toEqual([toasts[0], expect.stringContaining('not online')])
  })

  it('starts only one call if the back end confirms it twice', async () => {
    await enter()
    socket().receive('joinAppointment', { errorCode: 0 })
    await flushPromises()
    expect(commands.filter((command) => command === 'initSession')).toHaveLength(1)
  })

  it('closes the video view if the session has ended while the phone was asking for the camera', async () => {
    let allowCamera!: (value: unknown) => void
    // Holds back the success callback of `initSession`, like a phone that waits for the user's
    // permission, and passes all other actions on.
    const askForCamera: Cordova['exec'] = (success, failure, service, action, args) =>
      action === 'initSession' ? (allowCamera = success) : exec(success, failure, service, action, args)
    vi.stubGlobal('cordova', { exec: askForCamera })
    await enter()
    socket().receive('autoEnd')
    commands = []
    allowCamera('OK')
    // The view opens only after the session is over, so the late callback must close it and must
    // not connect.
    expect(commands).toEqual(['disconnect'])
  })

  it('shows a toast for a new message from the other participant only', async () => {
    await enter()
    // The partner's name in the default credentials is Andrei, so Maya's message belongs to
    // another conversation.
    for (const sender of ['Maya', 'Andrei']) eventBus.emit('newMessage', sender)
    expect(toasts).toEqual([expect.stringContaining('Andrei')])
  })

  it('tells the other participant when the app goes to the background, but not when it returns', async () => {
    await enter()
    commands = []
    for (const name of ['pause', 'resume']) document.dispatchEvent(new Event(name))
    // Returning sends no signal to the partner, but the back end is told about it through the
    // socket, as checked below.
    expect(commands).toEqual(['appStateNotice {"value":"background","isProvider":false}'])
    expect(socket().messages.at(-1)?.data).toEqual({ stream: 'foreground', on: true, appUuid: '7' })
  })

  it('continues the call when the back end refuses a close request', async () => {
    await enter()
    socket().receive('sendCloseRequest', { errorCode: -1, errorMessage: 'Not now' })
    // The last command is still `sessionConnect`, so nothing was disconnected and the refusal is
    // only shown.
    expect([toasts, commands.at(-1)]).toEqual([['Not now'], 'sessionConnect'])
  })

  it('shows a repeated request to end the call only once, until the user has answered it', async () => {
    await enter()
    const request = () => raise('ReceivedSignalType', 'closeAppRequest', '{"value":""}')
    request()
    request()
    // Closing the dialog without a button counts as a refusal, so "no" is sent and the next
    // request may open a dialog again.
    dialogs[0]?.dismiss(0)
    await flushPromises()
    expect([dialogs.length, socket().messages.at(-1)?.data]).toEqual([1, { id: '7', data: 'no' }])
    request()
    expect(dialogs).toHaveLength(2)
  })

  it('ends only once, even if several events end it', async () => {
    const page = await enter()
    raise('ReceivedSignalType', 'closeAppAnswer', '{"value":"yes"}')
    socket().receive('answerCloseRequestYES', { errorCode: 0 })
    socket().receive('autoEnd')
    raise('ConnectionDestroyed')
    // On its own, this code would show the network message. After the end it must have no effect.
    socket().lose(1006)
    await flushPromises()
    expect(page.text()).toContain('rating')
    // One survey is created and the rating stays open, with no message, toast or page load to
    // interrupt it.
    expect([createNps.mock.calls, said(), toasts, loads]).toEqual([[['VIDEO_SESSION']], [], [], []])
  })

  it('opens the appointments after the rating, even if the user pressed "Back" before and then stayed', async () => {
    const page = await enter()
    socket().receive('autoEnd')
    // Stands for a user who presses "Back" and then decides to stay. The refused attempt must not
    // use up the page's later way out.
    const release = addLeaveGuard({ hasChanges: () => true, mayLeave: async () => false })
    document.dispatchEvent(new Event('backbutton'))
    await flushPromises()
    release()
    expect(loads).toEqual([])
    // Closing the rating is what opens the appointments after a finished session.
    page.getComponent(ModalRateAppointment).vm.$emit('update:modelValue', false)
    await flushPromises()
    expect(loads).toEqual([list])
  })
})
