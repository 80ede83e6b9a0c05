/*
 * Drives the help wizard against a local backend, and checks both the texts it shows and the
 * requests it makes. A test first calls `open`, directly or through `resumeAtMessage`, which fills
 * `page`, `store` and `asked` for the helpers below. `asked` lists the requests in order, so its
 * last entry tells whether the saved progress was written or deleted last. Updates from the server
 * are played by calling `receive`. A test that sets new replies and then checks requests also
 * takes the new list into `asked`.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import type { App } from 'vue'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../tests/support/replies'
import { eventBus } from '@/core/eventBus'
import type { Receiver } from '@/core/messageSocket/service'
import { hasUnsavedChanges } from '@/core/navigation/leaving'
import { notify } from '@/core/notices/notify'
import { createStore, type AppStore } from '@/store'
import GetHelp from './GetHelp.vue'
import MessageStep from './MessageStep.vue'

// The account forms are mocked. They have their own tests, and would need the captcha and Cordova.
vi.mock('@/features/accounts', () => {
  // The text lets a test wait for the point where the wizard asks a visitor to log in.
  const form = () => 'An account form'
  return { SignUpForm: form, LoginForm: form, RecoverForm: form }
})

const backend = useLocalBackend()
const progressPath = '/rest/v2/public/getHelp'
const searchInfo = 'GET /rest/v2/clientDashboard/proactiveSearchInfo'
const message = 'I have slept badly for weeks, and by day I cannot think of anything but work.'
const query = { languageID: 'EN', domainID: 1, specialityIDs: [1], message }
/**
 * Progress saved at step 6 holds a finished request, which the wizard sends by itself for a
 * client. Progress from an earlier step is only offered for resuming. The age matters because
 * progress expires after twelve hours.
 */
const savedAt = (pageQs: string, hoursAgo = 0, progressQs = query) => ({
  [`GET ${progressPath}`]: {
    pageQs,
    progressQs,
    domainAreaCodeQs: 'WELLBEING',
    timestamp: Date.now() - hoursAgo * 3_600_000,
  },
})

let page: VueWrapper
let store: AppStore
let asked: Asked[]
let receive: Receiver

beforeEach(() => {
  // The fake clock also advances with real time, so that `vi.waitFor` and the wizard's timers
  // work, while a test can still jump ahead.
  vi.useFakeTimers({ shouldAdvanceTime: true })
})

async function open(account?: string, replies = {}, router?: Router) {
  // The sign-in comes before mounting, so that the wizard's first requests already belong to the
  // account.
  if (account) await backend.signIn(account)
  asked = answerRequests(replies, backend.answer)
  const socket = { addCallBack: (_: string, receiver: Receiver) => (receive = receiver) }
  store = createStore()
  page = await mountApp(GetHelp, { store, router, plugins: [(app: App) => app.provide('wsObj', socket)] })
}

/** Logs in while the wizard stays open, as the account forms and the page's header do. */
async function signInBeside(account = 'client') {
  // The backend must know the session before the store announces it. The wizard reacts to the
  // store by asking for the client's data, which would otherwise be requested as a visitor.
  await backend.signIn(account)
  store.commit('userInfo/updateIsLoggedIn', true)
}

const shows = (text: string) => vi.waitFor(() => expect(page.text()).toContain(text))
const bodiesOf = (ending: string) =>
  asked.filter(({ request }) => request.endsWith(ending)).map(({ body }) => body)
const starts = () => bodiesOf('startProactiveSearch')
/**
 * The wizard posts the step as a number, although the loaded progress holds it as a string.
 */
const savedPages = () => bodiesOf(`POST ${progressPath}`).map((body) => (body as { pageQs: number }).pageQs)
const press = (text: string) =>
  page
    .findAll('button')
    .find((one) => one.text() === text)!
    .trigger('click')

async function doubleTap(id: string) {
  const { element } = await vi.waitFor(() => page.get<HTMLElement>(`[data-tst=${id}]`))
  // Both clicks happen before Vue can update the page, so they hit the same element. A step that
  // doesn't guard against this would appear twice in the requests.
  element.click()
  element.click()
  await flushPromises()
}

/** Opens the wizard, and resumes it at the step that asks for the message. */
async function resumeAtMessage(account?: string, saved = '') {
  const offers = vi.spyOn(notify, 'info')
  await open(account, savedAt('5', 0, { ...query, message: saved }))
  await vi.waitFor(() => expect(offers).toHaveBeenCalled())
  // The offer to resume is a notice with an action. Calling the action's handler stands for the
  // user's tap on it.
  offers.mock.calls[0]![0].actions![0]!.handler!()
  await shows('Step 5')
}

async function askAboutPsychiatry() {
  await doubleTap('LANGUAGE_EN')
  // This area leads straight to the topics, so step 3 is skipped and the saved steps go from 2 to
  // 4.
  await doubleTap('DOMAIN_AREA_MEDICAL')
  await shows('Neurology')
  await press('Psychiatry')
  await doubleTap('TOPIC_CONTINUE')
  await shows('Step 5')
  await page.get('textarea').setValue(message)
  await doubleTap('SEND_MESSAGE')
}

it('takes each step once for a double tap, and deletes the saved progress after sending', async () => {
  await open('client')
  await askAboutPsychiatry()
  await shows('There were 2 Specialists')
  await vi.waitFor(() => expect(asked.at(-1)?.request).toBe(`DELETE ${progressPath}`))
  expect(starts()).toMatchObject([{ languageID: 'EN', specialityIDs: [14], message }])
  // The message itself is saved right before it is sent.
  expect(savedPages()).toEqual([2, 4, 5, 5])

  const update = (data: object) => receive({ type: 'proactiveSearchUpdates', data })
  // The 2 specialists from the start and the 5 from level 1 make 7. The update for level 0 comes
  // late, so its 4 are not added, but its answer counts.
  update({ level: 1, reached: 5 })
  update({ level: 0, reached: 4, responded: 1 })
  update({ responded: 2 })
  await shows('There were 7 Specialists')
  expect(page.text()).toContain('Who responded 2')
  expect(page.text()).toContain('Check your messages')
  expect(page.text()).not.toContain('Start over')
  expect(page.findAll('.lit')).toHaveLength(2)
  // Level -1 ends the search. The numbers stay visible, and starting over becomes possible.
  update({ level: -1 })
  await shows('Start over')
  expect(page.text()).toContain('There were 7 Specialists')
})

it.each([
  [2, 'A Specialist will contact you in the shortest time possible!'],
  [0, 'Ask a Specialist'],
])(
  'promises a call only if specialists were notified (here %i), and keeps the message if not',
  async (reached, heading) => {
    // The reply is held back to check the page while the request is on its way. The heading must
    // not promise a call before it's known that somebody was notified.
    const { reply, arrive } = laterReply()
    await open('client', { ...savedAt('6'), 'POST /rest/v2/client/startProactiveSearch': reply })
    await shows('Time left')
    expect(page.get('h1').text()).toBe('Ask a Specialist')
    arrive({ reached, totalMinutes: 3 })
    await shows(reached ? 'Dashboard' : 'Start over')
    expect(page.get('h1').text()).toBe(heading)

    receive({ type: 'proactiveSearchUpdates', data: { level: -1 } })
    await shows('Start over')
    await press('Start over')
    await vi.waitFor(() => expect(savedPages()).toEqual([5, 1, 1]))
    // Starting over clears the chosen field in both cases. The message is cleared only if it
    // reached somebody, so that the client needn't write it again.
    expect(asked.at(-1)?.body).toMatchObject({
      progressQs: { domainID: null, message: reached ? null : message },
    })
  },
)

it("sends a visitor's request after the login, and doesn't save its message before", async () => {
  await open(undefined, savedAt('6'))
  await askAboutPsychiatry()
  await shows('An account form')
  await vi.waitFor(() => expect(asked.at(-1)?.request).toBe(`DELETE ${progressPath}`))
  expect(savedPages()).toEqual([2, 4, 5])
  // The message exists only in the open page now, so leaving would lose it.
  expect(hasUnsavedChanges()).toBe(true)
  // Searching the whole record covers addresses and bodies alike, whichever request might carry
  // the message.
  expect(JSON.stringify(asked)).not.toContain(message)

  await signInBeside()
  await shows('There were 2 Specialists')
  expect(starts()).toMatchObject([{ specialityIDs: [14], message }])
  // Once the request is on its way, the saved progress is back at step 5, so that it isn't sent again by itself.
  expect(savedPages()).toEqual([2, 4, 5, 6, 5])
  await vi.waitFor(() => expect(asked.at(-1)?.request).toBe(`DELETE ${progressPath}`))
})

it('when a visitor goes back and chooses another field, saves neither her message nor the old topics', async () => {
  await resumeAtMessage()
  await page.get('textarea').setValue(message)
  await press('Go back')
  await press('Go back')
  await doubleTap('DOMAIN_FAM')
  // The steps are 5 when resuming, 4 and 3 when going back, and 4 again after the new choice. The
  // old topics belong to the old field, so they must go with it.
  await vi.waitFor(() => expect(savedPages()).toEqual([5, 4, 3, 4]))
  expect(asked.at(-1)?.body).toMatchObject({
    progressQs: { domainID: 2, specialityIDs: null, message: null },
  })
})

it('leaves the wizard with one press of Back after a visitor has logged in and reloaded the page', async () => {
  const history = createMemoryHistory()
  const routes = [{ path: '/:path(.*)*', component: { render: () => null } }]
  const router = createRouter({ history, routes })
  await router.push('/home')
  await router.push('/get-help')
  // These entries stand for pages turned before the reload. They go straight into the history,
  // without the router, and the wizard has to skip all three for one press of Back to reach
  // "/home".
  for (const turnsPages of [1, 2, 3]) history.push('/get-help', { turnsPages })
  await open('client', {}, router)
  await shows('Step 1')
  router.back()
  await vi.waitFor(() => expect(router.currentRoute.value.path).toBe('/home'))
})

it('continues with the next question when a visitor logs in during the wizard', async () => {
  await open()
  await doubleTap('LANGUAGE_EN')
  await doubleTap('DOMAIN_AREA_MEDICAL')
  await shows('Neurology')
  await signInBeside()
  // This request shows that the wizard has noticed the login. Without the wait, the next press
  // could still happen in the visitor's state.
  await vi.waitFor(() => expect(asked.map(({ request }) => request)).toContain(searchInfo))
  await press('Psychiatry')
  await doubleTap('TOPIC_CONTINUE')
  await shows('At least 50 characters')
  // The login alone must not send anything, since the message hasn't been written yet.
  expect(starts()).toEqual([])
  page.vm.$router.back()
  await shows('Neurology')
})

it('sends a request that was finished earlier, and shows its message again if that fails', async () => {
  const failsOnce = { ...query, domainID: 5, specialityIDs: [11] }
  await open('client', savedAt('6', 0, failsOnce))
  await shows('Search for help')
  expect(page.get('textarea').element.value).toBe(message)
  await vi.waitFor(() => expect(savedPages()).toEqual([5, 5]))

  await doubleTap('SEND_MESSAGE')
  await shows('There were 1 Specialists')
  // The first entry is the automatic attempt that failed, the second is the client's own press.
  // Both must carry the same request.
  expect(starts()).toEqual([failsOnce, failsOnce])
})

// A request that is already running would be joined by a second one if the wizard took the failed
// check for "none".
it('doesn’t send a finished request by itself if it’s unknown whether one is already running', async () => {
  await open('client', { ...savedAt('6'), [searchInfo]: new Error('offline') })
  await shows('Search for help')
  expect(page.get('textarea').element.value).toBe(message)
  expect(starts()).toEqual([])
})

it.each([
  ['no reply', new TypeError('offline'), 'There were 4 Specialists', 'DELETE'],
  ['a refusal during another request', Response.json({}, { status: 400 }), 'Search for help', 'POST'],
])(
  'shows the running help request if sending it got no reply, but the form if it was refused: %s',
  async (_, reply, text, progress) => {
    const running = { level: 0, reached: 4, responded: 0, secondsLeft: 90 }
    // The first reply says that nothing is running, so the wizard sends. The second answers the
    // check after the failure: without a reply to the sending, the server may still have accepted
    // it.
    const infos = [null, running].map((info) => ({ questionMinLength: 50, proactiveSearchInfo: info }))
    await open('client', {
      ...savedAt('6'),
      'POST /rest/v2/client/startProactiveSearch': reply,
      [searchInfo]: () => infos.shift(),
    })
    await shows(text)
    // A running request makes the saved progress useless, so it is deleted. After a refusal it has
    // to stay, because the client will try again.
    await vi.waitFor(() => expect(asked.at(-1)?.request).toBe(`${progress} ${progressPath}`))
  },
)

it('shows the running help request if another tab has sent it after the e-mail address was confirmed', async () => {
  await open('unconfirmed', savedAt('6'))
  await shows('A validated email address is needed')
  // Changes the account behind the wizard's back, as a confirmation outside this page does. The
  // wizard learns of it only when it asks again.
  backend.state.accounts.forEach((one) => (one.isUnconfirmed = false))
  const running = { level: 0, reached: 4, responded: 0, secondsLeft: 90 }
  asked = answerRequests(
    { [searchInfo]: { questionMinLength: 50, proactiveSearchInfo: running } },
    backend.answer,
  )
  await press('Continue')
  await shows('There were 4 Specialists')
  expect(starts()).toEqual([])
})

it.each([
  ['an unfinished message', '', 'I have slept'],
  ['the deletion of a message', message, ''],
])('saves %s when the wizard closes, and asks before another page loads', async (_, saved, written) => {
  await resumeAtMessage('client', saved)
  expect(hasUnsavedChanges()).toBe(false)
  await vi.waitFor(() => page.get('textarea').setValue(written))
  // Emptying the field counts as a change too. If it weren't saved, the deleted message would
  // return on the next visit.
  expect(hasUnsavedChanges()).toBe(true)
  page.unmount()
  await vi.waitFor(() => expect(asked.at(-1)?.body).toMatchObject({ progressQs: { message: written } }))
})

it.each([
  ['a client’s message is saved, and still protected if that fails', 'client', true, 3],
  ['a client’s message isn’t saved as a visitor’s after the end of the session', 'client', false, 0],
  ['a visitor’s message isn’t saved', undefined, false, 0],
])('when the page is hidden, %s', async (_, account, isLoggedIn, saves) => {
  await resumeAtMessage(account)
  await vi.waitFor(() => page.get('textarea').setValue('I have slept'))
  const told = [vi.spyOn(notify, 'notice'), vi.spyOn(notify, 'error')]
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  const saved: unknown[] = []
  // The first two replies fail, so the message must still count as unsaved in the next round, and
  // hiding the page must try again. Only the third reply lets a client's message count as saved.
  for (const reply of [Response.json({}, { status: 500 }), new TypeError('offline'), {}]) {
    expect(hasUnsavedChanges()).toBe(true)
    asked = answerRequests({
      'GET /rest/v2/public/islogged': isLoggedIn,
      [`POST ${progressPath}`]: reply,
    })
    document.dispatchEvent(new Event('visibilitychange'))
    await flushPromises()
    saved.push(...bodiesOf(`POST ${progressPath}`))
  }
  expect(saved).toHaveLength(saves)
  expect(hasUnsavedChanges()).toBe(!saves)
  // Nobody is looking at a hidden page, so a failure must stay silent.
  for (const notice of told) expect(notice).not.toHaveBeenCalled()
})

it('doesn’t save a message again that the client has sent since the page was hidden', async () => {
  await resumeAtMessage('client')
  await vi.waitFor(() => page.get('textarea').setValue(message))
  // Holding back the session check leaves the save pending while the client sends the message.
  // When the check is answered at last, a save would put the sent message back on the server, and
  // the last request would be a POST instead of the deletion.
  const session = laterReply()
  asked = answerRequests({ 'GET /rest/v2/public/islogged': session.reply }, backend.answer)
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  await doubleTap('SEND_MESSAGE')
  const expectDeletion = () => expect(asked.at(-1)?.request).toBe(`DELETE ${progressPath}`)
  await vi.waitFor(expectDeletion)
  session.arrive(true)
  await flushPromises()
  expectDeletion()
})

it.each([
  ['unconfirmed', {}, 'A validated email address is needed', 'Continue'],
  ['client', { 'GET /rest/v2/client/invalidEmail': new TypeError('offline') }, 'Retry', 'Retry'],
])(
  'sends no help request for the account "%s" before its e-mail address is known to be validated',
  async (account, replies, text, button) => {
    await open(account, { ...savedAt('6'), ...replies })
    await shows(text)
    // The spy starts only after the page has settled, so it counts just the notices that the press
    // causes.
    const said = vi.spyOn(notify, 'info')
    await press(button)
    // Waits until the press has been dealt with. Otherwise the empty list of requests would prove
    // nothing, as the check might still be under way.
    await vi.waitFor(() => expect(page.getComponent(MessageStep).props('help').isSending).toBe(false))
    expect(starts()).toEqual([])
    expect(said).toHaveBeenCalledTimes(account === 'unconfirmed' ? 1 : 0)

    backend.state.accounts.forEach((one) => (one.isUnconfirmed = false))
    asked = answerRequests({}, backend.answer)
    await press(button)
    await vi.waitFor(() => expect(starts()).toEqual([query]))
  },
)

// In each case the client's last step decides. "Continue" sends the message only if the client has
// pressed the send button since writing it, and otherwise just shows it for further editing.
it.each([
  [
    'shows the message of a client who has gone back',
    async () => {
      await open('unconfirmed', savedAt('6'))
      await shows('A validated email address is needed')
      await press('Go back')
      await doubleTap('TOPIC_CONTINUE')
    },
    [],
  ],
  [
    'shows the message of a visitor who has logged in while writing',
    async () => {
      await resumeAtMessage()
      await page.get('textarea').setValue(message)
      await signInBeside('unconfirmed')
    },
    [],
  ],
  [
    'sends the message of a visitor who has logged in while writing, and then finished it',
    async () => {
      await resumeAtMessage()
      await page.get('textarea').setValue(message)
      await signInBeside('unconfirmed')
      await doubleTap('SEND_MESSAGE')
    },
    [query],
  ],
])('once the e-mail address is confirmed, "Continue" %s', async (_, write, sent) => {
  await write()
  await shows('A validated email address is needed')
  backend.state.accounts.forEach((one) => (one.isUnconfirmed = false))
  await press('Continue')
  await shows(sent.length ? 'Specialists notified' : 'Search for help')
  if (!sent.length) expect(page.get('textarea').element.value).toBe(message)
  expect(starts()).toEqual(sent)
})

it('shows the client’s running help request even if the saved progress fails to load', async () => {
  const running = { level: 1, reached: 4, responded: 0, secondsLeft: 90 }
  await open('client', {
    [`GET ${progressPath}`]: new TypeError('offline'),
    [searchInfo]: { proactiveSearchInfo: running },
  })
  await shows('There were 4 Specialists')
  // The jump of 100 seconds exceeds the 90 that are left, so the countdown has to stop at zero
  // instead of turning negative.
  await vi.advanceTimersByTimeAsync(100_000)
  expect(page.text()).toContain('0m\u00a00s')
})

it('shows that the help request has ended while the connection was lost', async () => {
  const running = { level: 0, reached: 4, responded: 0, secondsLeft: 90 }
  await open('client', { [searchInfo]: { proactiveSearchInfo: running } })
  await shows('There were 4 Specialists')
  // From here on the backend's own reply applies, which has no running request. The update that
  // announced the end was missed, so the wizard must ask again after reconnecting.
  answerRequests({}, backend.answer)
  eventBus.emit('messageWebsocketReconnected')
  await shows('Check your messages')
})

it('looks for answers whenever the socket can’t be opened, without a notice if that fails', async () => {
  const told = [vi.spyOn(notify, 'notice'), vi.spyOn(notify, 'error')]
  const running = { level: 0, reached: 4, responded: 0, secondsLeft: 90 }
  // The object stays in a variable because the test changes its entries later, and the requests
  // made after that get the new replies.
  const replies: Record<string, unknown> = { [searchInfo]: { proactiveSearchInfo: running } }
  await open('client', replies)
  await shows('Who responded 0')
  for (const failure of [new TypeError('offline'), Response.json({}, { status: 500 })]) {
    replies[searchInfo] = failure
    eventBus.emit('messageWebsocketClosed')
    await flushPromises()
  }
  // Two checks overlap here, and the older one is answered last. Its count of 0 must not overwrite
  // the newer 1.
  const older = laterReply()
  replies[searchInfo] = older.reply
  eventBus.emit('messageWebsocketClosed')
  replies[searchInfo] = { proactiveSearchInfo: { ...running, responded: 1 } }
  eventBus.emit('messageWebsocketClosed')
  await shows('Who responded 1')
  older.arrive({ proactiveSearchInfo: running })
  await flushPromises()
  await shows('Who responded 1')
  for (const notice of told) expect(notice).not.toHaveBeenCalled()
})

it.each(['4', '6'])('deletes the progress at step %s after twelve hours', async (step) => {
  const offers = vi.spyOn(notify, 'info')
  await open('client', savedAt(step, 13))
  // Expired progress is overwritten with step 1. Even the finished request of step 6 is neither
  // offered nor sent.
  await vi.waitFor(() => expect(savedPages()).toEqual([1]))
  expect(offers).not.toHaveBeenCalled()
  expect(starts()).toEqual([])
})

it('offers to resume progress that is less than twelve hours old', async () => {
  const offers = vi.spyOn(notify, 'info')
  await open('client', savedAt('4', 11))
  await vi.waitFor(() => expect(offers).toHaveBeenCalled())
  offers.mock.calls[0]![0].actions![0]!.handler!()
  await shows('Depression')
  // The saved topic with the id 1 must be selected again, not just the right step opened.
  expect(page.findAll('[aria-pressed=true]').map((chip) => chip.text())).toEqual(['Anxiety and panic'])
})
