/*
 * Tests the download of a person's data and the deletion of accounts against a whole back end.
 * Requests go in as a browser would send them, and where a reply shows too little, the tests read
 * the records directly. One back end serves all the tests and is reset before each, so a deletion
 * in one can't reach the next.
 */
import { inspect } from 'node:util'
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { meetingsIn } from '../appointments/records'
import { ledgerIn } from '../invoices/ledger'
import { salesIn } from '../invoices/sales'
import { outboxIn } from '../local/outbox'
import { messagesIn } from '../messages/records'
import { ordersIn } from '../money/orders'
import { demoAccount, peopleIn, specialistsIn } from '../people/records'
import { demoPassword } from '../people/seed/newPerson'

const backend = createBackend()
beforeEach(() => backend.reset())

/**
 * Takes raw headers, so a test can choose the exact session that a request carries or send none.
 */
const send = (method: string, path: string, headers: Record<string, string>, body?: string) =>
  backend.fetch(new Request(`http://localhost${path}`, { method, headers, body }))

it('exports a person’s own data, without secrets or other people’s private notes', async () => {
  const text = await (await askAs(backend, 'client')('/rest/client/downloadProfile')).text()
  // These samples come from different subjects, so a part that falls out of the export is noticed.
  for (const own of ['maya@example.com', 'Insomnia', 'Slept seven hours', 'Blood test', 'Andrei Munteanu']) {
    expect(text).toContain(own)
  }
  for (const foreign of [demoPassword, 'Ask about work next time']) expect(text).not.toContain(foreign)
})

it('ends the sessions of a deleted specialist, refuses the login and removes the profile from the lists', async () => {
  const specialist = demoAccount(backend, 'specialist')
  // Copied before the deletion, so the later requests use the old address whatever happens to the
  // object.
  const { email } = specialist
  // A second caller for the same specialist, apart from the session that sends the deletion.
  const elsewhere = askAs(backend, 'specialist')
  await send('DELETE', '/rest/v2/account', { SSOcookie: await backend.env.sessions.start(specialist.uuid) })

  expect(await (await elsewhere('/rest/v2/public/islogged')).json()).toBe(false)
  const Authorization = `Basic ${btoa(`${email}:${demoPassword}`)}`
  expect((await send('POST', '/Auth/login', { Authorization })).status).toBe(405)
  expect(specialistsIn(backend)).not.toContain(specialist)

  // No link for a new password may be sent, since it would bring the account back.
  await send('POST', '/rest/v2/public/account/canLogin', {}, email)
  expect(outboxIn(backend).map(({ text }) => text)).toEqual(['Hello Andrei, your account has been deleted.'])
})

// The second value is the status expected of the last appointment in the list, the one where the
// two cases differ.
it.each([
  ['specialist', 'CANCELED'],
  ['client', 'BOOKED'],
])('cancels the future appointments of a deleted %s, and no others', async (word, anothers) => {
  const ids = ['booked', 'moved-by-him', 'private-offer', 'sleep-review', 'with-ilinca', 'group-1200']
  await send('DELETE', '/rest/v2/account', {
    SSOcookie: await backend.env.sessions.start(demoAccount(backend, word).uuid),
  })
  const statuses = ids.map((id) => meetingsIn(backend).find((meeting) => meeting.id === id)?.status)
  // Reads in the order of ids: the first three are cancelled, the two that are already over keep
  // CLOSED and AUTO CLOSED, and group-1200 is cancelled with the specialist but stays BOOKED when
  // the client goes.
  expect(statuses).toEqual([...Array(3).fill('CANCELED'), 'CLOSED', 'AUTO CLOSED', anothers])
})

it('shows a client’s review under the first word of the e-mail address, and without a name once the account is deleted', async () => {
  const visitor = askAs(backend)
  const form = {
    username: 'ana.pop@example.com',
    password: demoPassword,
    langCode: 'EN',
    reCaptchaResp: 'ok',
  }
  await visitor('/rest/v2/public/signup', form)
  // Relies on the sign-up adding the new person at the end of the list.
  const client = peopleIn(backend).at(-1)!
  // Hands an existing appointment to the new client, so that she is the one who may rate it.
  meetingsIn(backend).find(({ id }) => id === 'sleep-review')!.clientId = client.id
  const session = { SSOcookie: await backend.env.sessions.start(client.uuid) }
  const rating = JSON.stringify({ appUuid: 'sleep-review', score: [{ id: 1, data: 5 }] })
  await send('POST', '/rest/v2/appointment/action/rateVideoConference', session, rating)

  const author = async () => {
    // Asks for one review from the start of the list, so the new review has to come first.
    const query = { userID: 2001, amount: 1, index: 0 }
    return (await (await visitor('/rest/v2/public/provider/getReviewsWithCount', query)).json()).list[0].user
  }
  expect(await author()).toBe('ana')
  await send('DELETE', '/rest/v2/account', session)
  expect(await author()).toBe('Anonymous')
})

it('erases a deleted client’s own data, and lets nobody write to her', async () => {
  const client = demoAccount(backend, 'client')
  const [ask, specialist] = [askAs(backend, 'client'), askAs(backend, 'specialist')]
  const session = { SSOcookie: await backend.env.sessions.start(client.uuid) }
  // Sent before the deletion, so that there is a text to erase beyond the seeded ones.
  await ask('/rest/v2/public/getHelp', { progressQs: { message: 'I can’t get up' } })
  await send('DELETE', '/rest/v2/account', session)
  const isLoggedIn = async () => (await send('GET', '/rest/v2/public/islogged', session)).json()
  // The session that asked for the deletion still counts as signed in here; after the next request
  // it no longer does, and that request's text must not be kept either.
  expect(await isLoggedIn()).toBe(true)
  await send('POST', '/rest/v2/journalNote/0', session, JSON.stringify({ text: 'One more thing' }))
  expect(await isLoggedIn()).toBe(false)

  // These lists may still name her. They are left out by identity, so each reader has to return
  // the very object that the records hold.
  const mayName = [ledgerIn, ordersIn, salesIn, outboxIn, messagesIn].map((recordsIn) => recordsIn(backend))
  const records = [...backend.env.records.values()].filter((one) => !mayName.includes(one as never))
  // Without both nulls, inspect would shorten deep objects and long arrays, and a leftover could
  // go unseen.
  const kept = inspect(records, { depth: null, maxArrayLength: null })
  for (const own of ['Lindqvist', 'maya@', 'Slept seven', 'Blood test', 'can’t get up', 'One more thing']) {
    // The second argument names the leftover text when the check fails.
    expect(kept.includes(own), own).toBe(false)
  }

  const form = new FormData()
  form.set('clientID', String(client.id))
  form.set('comments', 'Are you there?')
  expect((await specialist('/rest/v2/user/provider/sendMessage', form)).status).toBe(400)
})
