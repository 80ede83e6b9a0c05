/*
 * Runs `deliver` and `resumeDelivery` against a local back end while requests that send messages
 * get lost or stay without a reply. A test fills `moments` with the fate of the next such
 * requests, writes messages through `page`, and lets fake time pass with `until` or `settle`. It
 * then compares what the back end has stored with the unsent messages and the notices in `told`.
 * Calling `openPage` again acts as a page load: the modules start afresh, while local storage and
 * the back end keep their data.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { messagesBetween, sendMessage } from '../../../../backend/messages/records'
import { useLocalBackend } from '../../../../tests/support/backend'
import { watchPageLoads } from '../../../../tests/support/core'
import { answerRequests } from '../../../../tests/support/replies'
import type { UnsentMessage } from '@/types/chatMessage'

const SEND = '/rest/v2/user/cust/sendMessage'
const [maya, andrei, marco] = [1001, 2001, 2021]
const backend = useLocalBackend()

/**
 * What happens to each request that sends a message, in turn: "stored" means that it arrives, "silent" that no reply
 * comes. Later requests work.
 */
let moments: ('lost' | 'stored' | 'silent' | 'stored, silent')[]
/**
 * The texts of error and info notices. They add up across page loads, because only `beforeEach`
 * empties the list.
 */
let told: string[]
let page: Awaited<ReturnType<typeof openPage>>

/** Each page load starts the app's modules again, so only stored data remains. */
async function openPage() {
  // The imports below must come after this reset. Otherwise the new page would share `queues`,
  // `newest` and the store with the previous one.
  vi.resetModules()
  const [{ deliver, resumeDelivery }, { createStore }, { setStore }, { notify }, { useTexts }, { eventBus }] =
    await Promise.all([
      import('./delivery'),
      import('@/store'),
      import('@/core/sharedInstances'),
      import('@/core/notices/notify'),
      import('../../../../tests/support/core'),
      import('@/core/eventBus'),
    ])
  const accepted: string[] = []
  eventBus.on('chatMessageAccepted', ({ message }) => accepted.push(message.message))
  const store = createStore()
  setStore(store)
  useTexts({ app: { chat: { givenUp: 'Not sent to {name}', fileNotKept: '{file} is lost' } } })
  for (const kind of ['error', 'info'] as const) {
    // The replacement must return a function, because `deliver` calls it to close the notice of a
    // message that is sent again.
    vi.spyOn(notify, kind).mockImplementation(({ text }) => {
      told.push(text!)
      return () => {}
    })
  }
  await store.dispatch('userInfo/getUserInfo')
  // This doesn't wait for the deliveries that it starts, so messages can still be unsent when
  // `openPage` returns.
  await resumeDelivery()
  await flushPromises()

  return {
    accepted,
    unsent: () => store.state.messages.unsent,
    write(text: string, more: Partial<UnsentMessage> = {}) {
      const to = { partnerId: andrei, partnerName: 'Andrei', userRole: 'cust', receiverRole: null }
      const message = {
        ...to,
        text,
        key: `${Math.random()}`,
        date: Date.now(),
        details: {},
      }
      // Not awaited, because a delivery may need time that the test lets pass only later. `more`
      // comes last, so a test can replace any field, such as the partner.
      void deliver({ ...message, fileName: more.file?.name, ...more })
      return flushPromises()
    },
  }
}

/**
 * Skips the first 60 messages of the conversation. Form data sends a line break as CR LF, so the
 * CR is removed before texts are compared.
 */
const stored = (partner = andrei) =>
  messagesBetween(backend, maya, partner)
    .slice(60)
    .map(({ text, fileId }) => text.replace('\r', '') + (fileId ? ' + file' : ''))

let answering = 0
async function answer(request: Request) {
  answering++
  return backend.answer(request).finally(() => answering--)
}

/**
 * Advances the fake timers until `isOver`, but not while the local back end works. That way it always answers at once,
 * even on a busy machine.
 */
async function until(isOver: () => boolean) {
  // The limit is 500 seconds of fake time. Eight attempts that fail at once need only 70, for the
  // seven pauses between them.
  for (let step = 0; step < 1000 && !isOver(); step++) {
    await vi.advanceTimersByTimeAsync(500)
    do await flushPromises()
    while (answering)
    await flushPromises()
  }
  // The loop also ends when its steps run out, and this makes the test fail then.
  expect(isOver()).toBe(true)
}
/**
 * Also true at once if no message is unsent.
 */
const settle = () => until(() => page.unsent().every(({ isGivenUp }) => isGivenUp))

beforeEach(async () => {
  // `Date` stays real, so tests about older messages replace `Date.now` themselves.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  localStorage.clear()
  moments = []
  told = []
  await backend.signIn('client')
  answerRequests({}, async (request) => {
    const { pathname } = new URL(request.url)
    // Only requests that send a message use up a moment. When none is left, the request is
    // answered normally.
    const moment = pathname === SEND && moments.shift()
    if (!moment) return answer(request)
    // A plain "stored" goes on to the error below: the back end has the message, but its reply is
    // lost.
    if (moment.startsWith('stored')) await answer(request)
    if (moment.endsWith('silent')) return new Promise<never>(() => {})
    throw new TypeError('No network')
  })
  page = await openPage()
})

it.each<[string, typeof moments, loads: number]>([
  ['a good connection', [], 0],
  ['a lost request', ['lost'], 0],
  ['no connection for ten seconds', ['lost', 'lost'], 0],
  ['a lost reply', ['stored'], 0],
  ['two lost replies', ['stored', 'stored'], 0],
  ['a page load before the request arrives', ['silent'], 1],
  ['a page load before the reply arrives', ['stored, silent'], 1],
  ['two page loads', ['silent', 'stored, silent'], 2],
])('delivers each message once and in the right order with %s', async (_, happening, loads) => {
  moments = [...happening]
  for (const text of ['Yes', 'Call +40 722 123 456\n<b>', 'Yes']) await page.write(text)
  for (let load = 1; load <= loads; load++) {
    // With two loads, this waits until one moment is left and then until none is, so each page
    // sends one request before it is left.
    await until(() => moments.length === loads - load)
    // The timers of a page stop when the user leaves it.
    vi.clearAllTimers()
    page = await openPage()
  }
  await settle()
  expect(stored()).toEqual(['Yes', 'Call *****\n<b>', 'Yes'])
  // Storage without messages has no entry at all, hence null and not an empty list.
  expect([page.unsent(), localStorage.getItem('unsentMessages')]).toEqual([[], null])
})

const phone = '+40 722 123 456'
// The back end masks the phone number as "*****". A short text such as "17:30" must not be
// mistaken for it, since a contact detail needs at least nine digits.
it.each<[texts: string[], typeof moments, arrived: string[]]>([
  [
    ['Yes', phone, 'Yes'],
    ['silent', 'stored, silent'],
    ['*****', 'Yes', 'Yes'],
  ],
  [
    ['At 5?', phone, 'Yes'],
    ['silent', 'stored, silent'],
    ['*****', 'Yes', 'At 5?'],
  ],
  [
    ['17:30', phone],
    ['silent', 'stored, silent'],
    ['*****', '17:30'],
  ],
  [
    [phone, 'At 5?'],
    ['stored, silent', 'stored, silent'],
    ['*****', 'At 5?'],
  ],
])(
  'messages that get no reply don’t hold up the next messages, and each of %j arrives once',
  async (texts, happening, arrived) => {
    moments = happening
    for (const text of texts) await page.write(text)
    // In the first case, the two requests without a reply leave "Yes" and the number unsent, while
    // the last "Yes" is confirmed. After the page load, the first "Yes" must not take that later
    // one for itself.
    await until(() => !moments.length && page.unsent().length === 2)
    page = await openPage()
    await settle()
    expect(stored()).toEqual(arrived)
  },
)

// Storage keeps the file's name but not the file. The new page can therefore recognize a file that
// has arrived, but can't send one that hasn't.
it.each<[string, typeof moments, arrived: string[], told: string[]]>([
  ['has already arrived', ['stored, silent'], ['See this + file'], []],
  ['is lost', ['silent'], ['See this'], ['a.txt is lost']],
])(
  'a text sent together with a file arrives even if the user reloads the page meanwhile (the file %s)',
  async (_, happening, arrived, notices) => {
    moments = [...happening]
    await page.write('See this', { file: new File(['x'], 'a.txt') })
    await until(() => !moments.length)
    page = await openPage()
    await settle()
    expect([stored(), told]).toEqual([arrived, notices])
  },
)

it('a lost message is sent again even if it equals an earlier one and `lastMessageID` is unknown', async () => {
  await page.write('Yes')
  await settle()
  // Empties `newest`, so that the app has to ask the back end for the newest id.
  page = await openPage()
  const { fetch } = window
  vi.stubGlobal('fetch', async (address: string, options: RequestInit) => {
    const reply = await fetch(address, options)
    if (!address.endsWith('getPartnersWithMessages')) return reply
    // JSON leaves out undefined fields, so the rows arrive without an id. `newestBefore` then
    // returns `UNKNOWN_ID`, and the earlier "Yes" can't pass for the new one.
    return Response.json((await reply.json()).map((row: object) => ({ ...row, lastMessageID: undefined })))
  })
  moments = ['lost']
  await page.write('Yes')
  await settle()
  expect(stored()).toEqual(['Yes', 'Yes'])
})

it('the user is told about an answer that arrives while the app checks whether a message was lost', async () => {
  moments = ['stored']
  await page.write('Are you there?')
  // The answer must come after the question is stored but before the second attempt, which loads
  // the conversation and thereby marks the answer as read.
  await until(() => stored().length === 1)
  sendMessage(backend, { from: andrei, to: maya, asClient: false, text: 'Yes' })
  await settle()
  expect([stored(), told]).toEqual([['Are you there?', 'Yes'], [expect.stringMatching(/Andrei Munteanu$/)]])
})

it('a message that another page has delivered is shown as sent when the user returns to the first page', async () => {
  moments = ['lost']
  // Both pages go on running side by side and share local storage. `page` will soon refer to the
  // second one.
  const before = page
  await before.write('Hello')
  await until(() => !moments.length)
  page = await openPage()
  // Less than ten seconds may pass here. After that, the previous page would try again, but a browser suspends it.
  await vi.waitFor(() => expect(page.unsent()).toEqual([]))
  await until(() => !before.unsent().length)
  expect([stored(), before.accepted]).toEqual([['Hello'], ['Hello']])
})

it('doesn’t send a refused message again, but keeps it with the reason', async () => {
  await page.write('Hello', { partnerId: marco, partnerName: 'Marco' })
  await settle()
  const refused = { text: 'Hello', refusal: expect.stringContaining('take your messages') }
  expect([page.unsent(), told]).toMatchObject([[refused], ['Not sent to Marco']])
  page = await openPage()
  await settle()
  // Still one notice in total: the new page lists the refused message without telling the user
  // again.
  expect([page.unsent(), told.length]).toMatchObject([[refused], 1])
})

it('doesn’t resend a message by itself when its last attempt has failed', async () => {
  // One for each attempt. A ninth request would succeed, so an empty conversation proves that
  // there was none.
  moments = Array(8).fill('lost')
  await page.write('Hello')
  await settle()
  page = await openPage()
  await settle()
  expect([stored(), page.unsent()]).toMatchObject([[], [{ text: 'Hello', isGivenUp: true }]])
})

it.each<[string, typeof moments, partnerId: number]>([
  ['was refused', [], marco],
  ['couldn’t be sent', Array(8).fill('lost'), andrei],
])('forgets a message that %s after a week', async (_, happening, partnerId) => {
  moments = [...happening]
  await page.write('Hello', { partnerId })
  await settle()
  // Read before `Date.now` is replaced. Otherwise the eight days would be added to the six.
  const now = Date.now()
  for (const [days, left] of [
    [6, 1],
    [8, 0],
  ] as const) {
    vi.spyOn(Date, 'now').mockReturnValue(now + days * 24 * 3_600_000)
    page = await openPage()
    expect(page.unsent()).toHaveLength(left)
  }
})

it.each<[string, typeof moments, arrived: string[], unsent: object[], told: string[]]>([
  ['doesn’t send a message by itself', ['silent'], [], [{ isGivenUp: true }], ['Not sent to Andrei']],
  ['knows whether a message has arrived', ['stored, silent'], ['Today at five?'], [], []],
])('%s that was written the day before', async (_, happening, arrived, unsent, notices) => {
  moments = [...happening]
  await page.write('Today at five?')
  await until(() => !moments.length)
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 24 * 3_600_000)
  page = await openPage()
  // `settle` would return too early here. While `giveUp` is still asking whether the message has
  // arrived, the store lists nothing as unsent.
  await until(() => page.unsent().length > 0 || !localStorage.getItem('unsentMessages'))
  expect([stored(), page.unsent(), told]).toMatchObject([arrived, unsent, notices])
})

it('doesn’t store a message again that a log-out has deleted', async () => {
  moments = ['lost']
  await page.write('Only mine')
  await until(() => !moments.length)
  localStorage.clear()
  // The next attempt finds the message gone from storage and the login ended, so it stops. The
  // text stays on the screen, but `keep` doesn't write it to storage.
  await settle()
  expect([page.unsent(), localStorage.getItem('unsentMessages')]).toMatchObject([
    [{ text: 'Only mine' }],
    null,
  ])
})

it('sends nothing in the name of the next person who signs in', async () => {
  moments = ['lost']
  await page.write('Only mine')
  await until(() => !moments.length)
  // This happens in another tab, which shares its local storage with this one.
  const loads = watchPageLoads()
  const next = await backend.signIn('company')
  // Lets the pause after the lost attempt pass, so the second attempt falls due after the other
  // person has signed in.
  await vi.advanceTimersByTimeAsync(10_000)
  await vi.waitFor(() => expect(loads).toEqual(['/']))

  page = await openPage()
  await settle()
  expect([page.unsent(), localStorage.getItem('unsentMessages')]).toEqual([[], null])
  // Looks in both people's conversations, because a message sent in the new session would appear
  // under the next person's id.
  expect([...stored(), ...messagesBetween(backend, next.id, andrei)]).toEqual([])
})
