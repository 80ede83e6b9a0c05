// @vitest-environment node
import { expect, it, vi } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { messagesIn } from '../messages/records'
import { clientChangesIn } from '../people/blocking'
import { demoAccount } from '../people/records'

/**
 * Takes the pending reply, so that callers can pass a request without awaiting it first.
 */
const read = async (reply: Promise<Response>) => (await reply).json()

/**
 * The demo client asks doctors for help. The demo specialist gets the request, and a doctor who answers automatically.
 */
async function askForHelp(message: string, { backend = createBackend(), reached = 2 } = {}) {
  // Both accounts must use the same backend, because the request that the client starts is then
  // read by the specialist.
  const [client, specialist] = [askAs(backend, 'client'), askAs(backend, 'specialist')]
  const waiting = () => read(specialist('/rest/clientDashboard/proactiveSearchNotifications'))
  const { id: domainID } = (await read(client('/rest/v2/public/domains'))).at(-1)
  const query = { languageID: 'EN', domainID, specialityIDs: [14], message }
  // By default, two people are reached: the demo specialist and the doctor. A test that keeps one
  // of them out has to pass its own number.
  expect(await read(client('/rest/v2/client/startProactiveSearch', query))).toMatchObject({ reached })
  // This is undefined if the specialist didn't get the request, and then `answer` can't be used.
  const [request] = await waiting()
  // An empty `data` rejects the request, and any other text answers it.
  const answer = (data: string) =>
    specialist('/rest/v2/specialist/respondToProactiveSearch', { id: request.proSearchID, data })
  return { backend, client, waiting, request, answer }
}

it("stores a visitor's answers without the written message, and doesn't show them to a client who logs in", async () => {
  const backend = createBackend()
  const path = 'http://localhost/rest/v2/public/getHelp'
  const answered = { pageQs: 5, progressQs: { domainID: 1, message: 'I sleep badly' } }
  // This request has no cookies, so the backend makes up an id for the visitor and returns it in a
  // cookie.
  const { headers } = await backend.fetch(
    new Request(path, { method: 'POST', body: JSON.stringify(answered) }),
  )
  const Cookie = headers.get('set-cookie')!
  // Sends the visitor's cookie each time, and with `word` also a session of that account. This is
  // the case of a client who logs in at a browser that a visitor has used.
  const readAs = async (word?: string) => {
    const SSOcookie = word ? await backend.env.sessions.start(demoAccount(backend, word).uuid) : ''
    return read(backend.fetch(new Request(path, { headers: { Cookie, SSOcookie } })))
  }
  // The client's own id takes precedence over the cookie, so the blank progress on page 1 is
  // returned. The next line shows that the visitor's answers are still there, with the page number
  // turned into text and the message removed.
  expect(await readAs('client')).toMatchObject({ pageQs: '1' })
  expect(await readAs()).toMatchObject({ pageQs: '5', progressQs: { domainID: 1, message: null } })
})

it('masks contact details in the request and in its answer, as in any message', async () => {
  const { backend, request, answer } = await askForHelp('Call 0722 123 456')
  await answer('Write to me@example.com')
  expect(request.message).toBe('Call *****')
  // Once answered, the request and its answer are the last two messages, in this order. Both must
  // be masked there, and not only in the notification.
  expect(messagesIn(backend).slice(-2)).toMatchObject([{ text: 'Call *****' }, { text: 'Write to *****' }])
})

it('tells the other devices of a specialist who has answered', async () => {
  const { backend, request, answer } = await askForHelp('Help')
  // The spy is set up after the request has been sent, so it records only what the answer causes.
  const send = vi.spyOn(backend.env.sockets, 'send')
  await answer('I can help')
  const { id } = demoAccount(backend, 'specialist')
  const message = { type: 'proactiveSearchFinished', data: request.proSearchID }
  expect(send).toHaveBeenCalledWith(`messages of ${id}`, message)
})

it('sends a request to more specialists each minute, even after a rejection, and ends it after three minutes', async () => {
  // Only `Date` is faked. The other timers stay real, so that requests can still finish.
  vi.useFakeTimers({ toFake: ['Date'] })
  const { backend, client, waiting, answer } = await askForHelp('Help')
  // Moving the clock doesn't send anything by itself, so `tick` is called by hand, once for each
  // minute.
  const afterAMinute = async () => {
    vi.advanceTimersByTime(60_000)
    backend.tick()
    return (await read(client('/rest/v2/clientDashboard/proactiveSearchInfo'))).proactiveSearchInfo
  }

  await answer('')
  expect(await waiting()).toEqual([])

  // Of the 180 seconds, 60 have passed, which leaves 120. After the third minute none are left,
  // and the client no longer has a running request.
  expect(await afterAMinute()).toMatchObject({ level: 1, reached: 3, responded: 1, secondsLeft: 120 })
  expect(await afterAMinute()).toMatchObject({ level: 2, reached: 4 })
  expect(await afterAMinute()).toBeNull()
})

it('doesn’t send a request to a specialist who has blocked the client', async () => {
  const backend = createBackend()
  const [client, specialist] = [demoAccount(backend, 'client'), demoAccount(backend, 'specialist')]
  const ids = { clientId: client.id, specialistId: specialist.id }
  // The block has to be stored before `askForHelp` runs, because the specialists are chosen when
  // the request starts. Only the doctor is then reached.
  clientChangesIn(backend).push({ ...ids, date: 0, status: 'Blocked', comment: 'Never came' })
  expect((await askForHelp('Help', { backend, reached: 1 })).request).toBeUndefined()
})
