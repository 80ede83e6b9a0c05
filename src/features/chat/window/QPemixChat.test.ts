import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { onUpdated } from 'vue'
import { eventBus } from '@/core/eventBus'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { askConfirmation } from '@/core/notices/confirmation'
import { notify } from '@/core/notices/notify'
import { sendApiRequest } from '@/core/requests/request'
import { DialogLoginSignup } from '@/features/accounts'
import { checkNps } from '@/features/survey'
import { createStore } from '@/store'
import { watchPageLoads } from '../../../../tests/support/core'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { fakeMessageSocket } from '../../../../tests/support/fakeMessageSocket'
import ChatBubble from '../conversation/ChatBubble.vue'
import ChatMessages from '../conversation/ChatMessages.vue'
import QPemixChat from './QPemixChat.vue'

vi.mock('@/core/notices/confirmation')
vi.mock('@/features/accounts', () => ({ DialogLoginSignup: { props: ['callback'], render: () => null } }))

const PAGE = 'POST /rest/v2/user/cust/getConversation'
const SEND = 'POST /rest/v2/user/cust/sendMessage'
const LIST = 'POST /rest/v2/user/cust/getPartnersWithMessages'
const [ana, bob] = [
  { id: 7, name: 'Ana', pemixURL: 'ana' },
  { id: 8, name: 'Bob', pemixURL: 'bob' },
]
const said = (message: string, place = 0) => ({ id: place + 1, date: 1, message, senderRole: 'PROV' })
const accepted = (more = {}) => ({ sentMessage: { id: 1, message: 'Stored' }, ...more })
const inTurn =
  (...replies: unknown[]) =>
  () =>
    replies.shift()

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  vi.mocked(askConfirmation).mockReset()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  for (const kind of ['error', 'custom', 'success'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
})

async function choose(chat: VueWrapper, file: File) {
  const chooser = chat.get('input[type=file]')
  Object.defineProperty(chooser.element, 'files', { value: [file] })
  await chooser.trigger('change').then(flushPromises)
}

const pass = (time: number) => vi.advanceTimersByTimeAsync(time).then(flushPromises)

async function open(
  replies: Record<string, unknown> = {},
  { isLoggedIn = true, isLost = false, props = {} } = {},
) {
  const asked = answerRequests({ [SEND]: accepted(), [LIST]: [], '*': {}, ...replies })
  const store = createStore()
  const socket = fakeMessageSocket({ isLost })
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  store.commit('messages/updateSelectedUserToMessage', ana)
  const chat = await mountApp(QPemixChat, {
    props: { userRole: 'cust', ...props },
    store,
    plugins: [pemixRoute, socket],
  })

  return {
    chat,
    store,
    socket,
    bodies: (key: string) => asked.filter(({ request }) => request === key).map(({ body }) => body),
    texts: (kind = '.rich-text') => chat.findAll(kind).map((text) => text.text()),
    async select(partner: typeof ana) {
      store.commit('messages/updateSelectedUserToMessage', partner)
      await flushPromises()
    },
    async write(text: string) {
      await chat.get('textarea').setValue(text)
      await chat.get('textarea').trigger('keydown', { key: 'Enter' })
      await flushPromises()
    },
  }
}

it('ignores late replies about a partner when the next one is selected', async () => {
  const [page, greeting, sent] = [laterReply(), laterReply(), laterReply()]
  const { chat, select, texts, write } = await open({
    [SEND]: sent.reply,
    [PAGE]: inTurn(page.reply(), {}, { conversation: [said('Of Ana, anew')] }),
    'GET /rest/v2/public/specialist-details/8': greeting.reply,
    'GET /rest/v2/public/profile-page/ana/stars': { rating: 5, ratingCount: 12 },
  })
  expect(chat.text()).toContain('12')
  await write('To Ana')
  await select(bob)
  sent.arrive(accepted())
  page.arrive({ conversation: [said('Of Ana')], partyPhoto: '/ana' })
  await flushPromises()
  expect(chat.get('header').html()).not.toMatch(/\/ana|12\S*\sReviews/)
  expect(texts()).toEqual([])

  await select(ana)
  greeting.arrive({ proactiveSearchMessage: 'Hello from Bob' })
  await flushPromises()
  expect(texts()).toEqual(['Of Ana, anew'])
  await select(bob)
  expect(texts()).not.toContain('Of Ana, anew')
})

it('shows the specialist’s greeting, and sends it along with the first message only', async () => {
  const { write, bodies, texts } = await open()
  await write('  ')
  await write('One')
  await write('Two')
  const greeting = 'Hello. I am here to help you!'
  const form = { clientID: '7', receiverRole: 'null', location: '' }
  expect(texts()[0]).toBe(greeting)
  expect(bodies(SEND)).toEqual([
    { ...form, comments: 'One', proactiveSearchMessage: greeting },
    { ...form, comments: 'Two' },
  ])
})

it('sends the whole text, even if the keyboard still composes its last word', async () => {
  const { chat, bodies } = await open()
  const field = chat.get('textarea')
  // `q-input` treats Japanese letters in every browser as it treats "ă" in Firefox.
  await field.trigger('compositionupdate', { data: '明日' })
  field.element.value = '明日'
  await field.trigger('input')
  await field.trigger('keydown', { key: 'Enter', isComposing: true }).then(flushPromises)
  expect(bodies(SEND)).toMatchObject([{ comments: '明日' }])
  expect(field.element.value).toBe('')
})

it('shows an unsent message only to its partner, and tells the user when eight attempts have failed', async () => {
  const dismiss = vi.fn()
  vi.mocked(notify.error).mockReturnValue(dismiss)
  let reply: unknown = accepted()
  const { chat, write, select, bodies, texts } = await open({ [SEND]: () => reply })
  await write('First')
  reply = new TypeError('No network')
  await write('<b>Second')
  expect(texts('.chat-bubble--mine .chat-bubble__unsent')).toEqual(['<b>Second'])
  expect(chat.findAll('.chat-bubble--mine')).toHaveLength(1)

  await select(bob)
  expect(chat.text()).not.toContain('Second')
  for (let pause = 0; pause < 6; pause++) await pass(10_000)
  expect(notify.error).not.toHaveBeenCalled()
  await pass(10_000)
  expect(bodies(SEND).slice(1)).toMatchObject(Array(8).fill({ clientID: '7' }))
  expect(vi.mocked(notify.error).mock.calls).toMatchObject([
    [{ text: 'Your message to Ana could not be sent.' }],
  ])

  await select(ana)
  reply = accepted()
  await chat.get('.chat-bubble__action').trigger('click').then(flushPromises)
  expect(texts('.chat-bubble--mine .rich-text')).toEqual(['Stored'])
  expect(texts('.chat-bubble__unsent')).toEqual([])
  expect(dismiss).toHaveBeenCalledOnce()
})

it('closes the notice of a failed attempt before the next one', async () => {
  const dismiss = vi.fn()
  vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  const { write } = await open({ [SEND]: inTurn(Response.json({}, { status: 500 }), accepted()) })
  await write('Hello')
  expect([vi.mocked(notify.notice).mock.calls.length, dismiss.mock.calls.length]).toEqual([1, 0])
  await pass(10_000)
  expect([vi.mocked(notify.notice).mock.calls.length, dismiss.mock.calls.length]).toEqual([1, 1])
})

it.each([
  ['in the conversation only, if it is open', false, 0],
  ['in a notice, too, if the conversation is closed', true, 1],
])('tells the user that a message was refused: %s', async (_, minimized, notices) => {
  const sent = laterReply()
  const { chat, write } = await open({ [SEND]: sent.reply })
  await write('Hello')
  await chat.setProps({ minimized })
  sent.arrive(Response.json({}, { status: 400 }))
  await flushPromises()
  expect(notify.error).toHaveBeenCalledTimes(notices)
})

it('keeps an unfinished text for each partner, but not for the next user', async () => {
  const words = (chat: VueWrapper) => chat.get('textarea').element.value
  const { chat, select } = await open()
  await chat.get('textarea').setValue('For Ana')
  await select(bob)
  expect(words(chat)).toBe('')
  chat.unmount()

  const later = await open()
  expect(words(later.chat)).toBe('For Ana')
  await later.write('For Ana, all of it')
  later.store.commit('userInfo/updateUserUUID', 'next')
  await later.chat.get('textarea').setValue('Of the next user')
  later.chat.unmount()
  const last = await open()
  expect(words(last.chat)).toBe('')
  // Public pages load the user's id only after the chat has opened.
  last.store.commit('userInfo/updateUserUUID', 'next')
  await flushPromises()
  expect(words(last.chat)).toBe('Of the next user')
})

it.each(['unfinished', 'unsent'])(
  'after the login session has ended, keeps an %s message on the screen, and asks before another page loads',
  async (state) => {
    const loads = watchPageLoads()
    localStorage.setItem('SSOcookie', 'lost')
    vi.mocked(askConfirmation).mockResolvedValue(false)
    const relog = () => new Response('Please relog !', { status: 403 })
    const { chat, write } = await open({
      [SEND]: relog,
      'GET /rest/v2/public/islogged': false,
      'POST /rest/any': relog,
    })
    if (state === 'unsent') await write('My words')
    else {
      await chat.get('textarea').setValue('My words')
      await sendApiRequest({ path: '/any' }).catch(() => {})
    }
    await pass(30_000)
    expect([loads, vi.mocked(askConfirmation).mock.calls.length]).toEqual([[], 1])
    expect(chat.text() + chat.get('textarea').element.value).toContain('My words')
  },
)

it.each([
  [true, 1, 'requestMeetingMessageSent', ''],
  [false, 0, 'requestMeetingMessageUnauth', 'Hello, i would like a meeting with you...'],
])(
  'the prop `requestMeetingMessage` (user signed in: %s) sends %i messages that ask for a meeting, and emits "%s"',
  async (isLoggedIn, count, event, left) => {
    const { chat, bodies } = await open({}, { isLoggedIn })
    await chat.setProps({ requestMeetingMessage: true }).then(flushPromises)
    expect(bodies(SEND)).toMatchObject(
      Array(count).fill({ comments: 'Hello, i would like a meeting with you...' }),
    )
    expect(chat.emitted(event)).toHaveLength(1)
    expect(chat.get('textarea').element.value).toBe(left)
  },
)

it('renders no message again while the user types, and only the new bubble after sending', async () => {
  const { chat, write } = await open({ [PAGE]: { conversation: [said('Old')] } })
  const [list, oldBubble] = [ChatMessages, ChatBubble].map((component) => {
    const drawn = vi.fn()
    onUpdated(drawn, chat.getComponent(component).vm.$)
    return drawn
  })
  await chat.get('textarea').setValue('N').then(flushPromises)
  expect(list).not.toHaveBeenCalled()
  await write('New')
  expect(list).toHaveBeenCalled()
  expect(oldBubble).not.toHaveBeenCalled()
})

it('shows messages that arrive while the conversation loads, even if they repeat earlier messages', async () => {
  const page = laterReply()
  const pages = [page.reply()]
  const { socket, texts, write } = await open({
    [PAGE]: () => pages.shift() ?? { conversation: ['Yes', 'Yes'].map(said) },
    [SEND]: { sentMessage: { id: 9, message: 'Good' } },
  })
  await write('Good')
  for (const id of [7, 8]) await socket.receive('sendMessage', { ...said('Yes'), id, receiverRole: 'CUST' })
  page.arrive({ conversation: [said('Yes')] })
  await flushPromises()
  expect(texts()).toEqual(['Yes', 'Yes', 'Good'])
})

it('shows new messages below the older ones, even if the device’s clock is slow', async () => {
  const sent = laterReply()
  const question = { ...said('How are you?'), date: Date.now() + 600_000 }
  const { socket, texts, write } = await open({ [PAGE]: { conversation: [question] }, [SEND]: sent.reply })
  await write('Fine')
  expect(texts('.rich-text, .chat-bubble__unsent')).toEqual(['How are you?', 'Fine'])
  sent.arrive({ sentMessage: { id: 2, message: 'Fine' } })
  await socket.receive('sendMessage', { ...said('Of Bob'), id: 8, receiverRole: 'CUST' })
  await socket.receive('sendMessage', { ...said('Good'), id: 7, receiverRole: 'CUST' })
  expect(texts()).toEqual(['How are you?', 'Fine', 'Good'])
})

it('marks a conversation as read only when it is visible, and then updates the number of unread messages', async () => {
  const replies = { 'GET /rest/v2/account/cust/unreadMessagesCount': 4 }
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  const { chat, store, socket, bodies } = await open(replies)
  await chat.setProps({ minimized: true })
  hidden.mockReturnValue(false)
  document.dispatchEvent(new Event('visibilitychange'))
  await flushPromises()
  expect(bodies(PAGE)).toEqual([])
  await chat.setProps({ minimized: false }).then(flushPromises)
  expect(bodies(PAGE)).toEqual([{ userID: 7, count: 21, offset: 0 }])
  expect(store.state.userInfo.newMessages).toBe(4)

  hidden.mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  await socket.receive('sendMessage', { ...said('Hello'), id: 7, receiverRole: 'CUST' })
  expect(bodies(PAGE)).toHaveLength(1)
})

it.each([
  ['no news', ['Yes'], 2],
  ['what the user wrote on another device', ['Yes', 'Ok'], 3],
  ['what arrived while the socket was disconnected', ['Hello', 'Yes'], 3],
])('shows %s when the chat is visible again', async (_, stored, requests) => {
  const pages = [['Yes'], stored, stored].map((texts) => ({ conversation: texts.map(said) }))
  const { chat, texts, bodies } = await open({ [PAGE]: inTurn(...pages) })
  await chat.setProps({ minimized: true })
  await chat.setProps({ minimized: false }).then(flushPromises)
  expect(texts()).toEqual(stored)
  expect(bodies(PAGE), 'the messages are reloaded only if there is news').toHaveLength(requests)
})

it('a chat that opens without a connection disables its text field until the connection is back', async () => {
  const dismiss = vi.fn()
  const told = vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  const { chat } = await open({}, { isLost: true })
  const isDisabled = () => chat.get('textarea').element.disabled
  expect([isDisabled(), told.mock.calls.length]).toEqual([true, 1])
  eventBus.emit('messageWebsocketReconnected')
  await flushPromises()
  expect([isDisabled(), dismiss.mock.calls.length]).toEqual([false, 1])
})

it('in a network without web sockets, the user can write, and gets new messages after each failed attempt', async () => {
  const pages = [['Hello'], ['Hello', 'Are you there?']].map((texts) => ({ conversation: texts.map(said) }))
  const { chat, socket, texts } = await open({ [PAGE]: () => (pages.length > 1 ? pages.shift() : pages[0]) })
  const isDisabled = () => chat.get('textarea').element.disabled
  eventBus.emit('messageWebsocketClosed')
  await flushPromises()
  expect(isDisabled()).toBe(false)
  expect(texts()).toEqual(['Hello', 'Are you there?'])

  // A connection that was there is cut.
  socket.isLost = true
  eventBus.emit('messageWebsocketClosed')
  await flushPromises()
  expect(isDisabled()).toBe(true)
})

it('keeps the place of a reader who looks at another tab, but starts at the newest message when opened again', async () => {
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => draw())
  const { chat } = await open({ [PAGE]: { conversation: [said('Hello')] } })
  const scrollTo = vi.fn()
  Object.assign(chat.get('[role=log]').element, { scrollTo })
  for (const isHidden of [true, false]) {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
    document.dispatchEvent(new Event('visibilitychange'))
    await flushPromises()
  }
  expect(scrollTo).not.toHaveBeenCalled()
  await chat.setProps({ minimized: true })
  scrollTo.mockClear()
  await chat.setProps({ minimized: false })
  expect(scrollTo).toHaveBeenCalledWith({ top: 0 })
})

it('shows no survey until the chat is closed', async () => {
  const { chat, store } = await open({
    'GET /api/nps/v1/nps-check': { uuid: 'n1' },
    'GET /api/nps/v1/get-question/n1': {
      questionCode: 'SCORE',
      questionTypeCode: 'SCORE',
      label: '',
      mood: '',
    },
  })
  await checkNps()
  expect([store.state.nps.created, document.querySelector('.nps-dialog')]).toEqual([true, null])
  await chat.setProps({ minimized: true })
  await checkNps()
  expect(document.querySelector('.nps-dialog')).not.toBeNull()
})

it('sends nothing if Enter only confirms a word in an input method, as in Japanese', async () => {
  const { chat, bodies } = await open()
  await chat.get('textarea').setValue('Good morning')
  await chat.get('textarea').trigger('keydown', { key: 'Enter', keyCode: 229, isComposing: true })
  await flushPromises()
  expect(bodies(SEND)).toEqual([])
})

it('shows the notice about the daily limit once, and again after a change of partner', async () => {
  const { write, select } = await open({ [SEND]: accepted({ freeMsgNumberDetails: { id: 3, data: 'ana' } }) })
  await write('One')
  await write('Two')
  expect(vi.mocked(notify.custom).mock.calls).toMatchObject([
    [{ text: expect.stringContaining('a 3 message') }],
  ])
  await select(bob)
  await select(ana)
  await write('Three')
  expect(notify.custom).toHaveBeenCalledTimes(2)
})

it.each([
  [99, 1],
  [100, 0],
])('choosing a large file with %i characters in its name sends %i messages', async (length, count) => {
  const { chat, bodies } = await open()
  await choose(
    chat,
    Object.defineProperty(new File(['x'], 'a'.repeat(length)), 'size', { value: 40_000_000 }),
  )
  expect(bodies(SEND)).toHaveLength(count)
  expect(notify.error).toHaveBeenCalledTimes(1 - count)
})

it.each([
  ['accepted', accepted(), 1],
  ['refused', () => Response.json({}, { status: 400 }), 0],
])(
  'lets a visitor sign in, sends the text and the file, and reloads the page if it was %s',
  async (_, reply, loads) => {
    const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {})
    const { chat, store, write, bodies } = await open({ [SEND]: reply }, { isLoggedIn: false })
    await write('May I?')
    await choose(chat, new File(['x'], 'a.txt'))
    expect([...bodies(PAGE), ...bodies(SEND)]).toEqual([])

    store.commit('userInfo/updateIsLoggedIn', true)
    await chat.getComponent(DialogLoginSignup).props('callback')!()
    expect(bodies(SEND)).toMatchObject([
      { comments: 'May I?', file: expect.any(File), proactiveSearchMessage: expect.any(String) },
    ])
    expect(reload).toHaveBeenCalledTimes(loads)
    // This entry opens the chat after the reload. Without a reload, it would open the next specialist's chat.
    expect(!!sessionStorage.getItem('loginAction')).toBe(!!loads)
  },
)
