/*
 * Tests the routes for clients, reviews and figures through requests to a whole backend. Each test
 * creates its own backend, so bookings, blocks and mails from one can't affect another. Where a
 * test needs data that no route gives, it reads or replaces the backend's state directly.
 */
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { meetingsIn } from '../appointments/records'
import { slotsOf } from '../appointments/slots'
import { outboxIn } from '../local/outbox'
import { asSpecialist, demoAccount } from '../people/records'

/**
 * Awaits the response first, so that callers can pass a request without awaiting it themselves.
 */
const read = async (reply: Promise<Response>) => (await reply).json()
const manage = '/rest/v2/specialist/manageCustomer'

// Runs the same two attempts after the block and after the activation, so the second result shows
// that the block was the cause of the first.
it('keeps a blocked client from booking and writing until activated again, and lists the reasons in the history', async () => {
  const backend = createBackend()
  const [specialist, client] = [askAs(backend, 'many-clients'), askAs(backend, 'regular')]
  const practice = asSpecialist(demoAccount(backend, 'many-clients'))
  const { id } = demoAccount(backend, 'regular')
  const slot = `${practice.practice.pemixUrl}/${slotsOf(backend, practice).at(-1)!.startDate}`
  const message = new FormData()
  message.set('clientID', String(practice.id))
  message.set('comments', 'Hello')
  // A function, because both requests must be sent anew after each change of status. It returns
  // booking first, then writing.
  const tryBoth = async () => [
    (await client(`/rest/v2/public/bookingWizard/slot/${slot}/acceptBookingTerms`)).ok,
    (await client('/rest/v2/user/cust/sendMessage', message)).ok,
  ]

  await specialist(manage, { id, status: 'Block', name: 'Never came' })
  expect(await tryBoth()).toEqual([false, false])
  await specialist(manage, { id, status: 'Activate', name: 'We talked' })
  expect(await tryBoth()).toEqual([true, true])

  // The first entry is the one that the route adds itself. The order of the other two shows that
  // changes are listed from oldest to newest.
  expect((await read(specialist(`/rest/v2/specialist/auditForClient/${id}`))).auditList).toMatchObject([
    { status: 'Active' },
    { status: 'Blocked', comment: 'Never came' },
    { status: 'Active', comment: 'We talked' },
  ])
})

// Each row gives the end of the test's name, the account that asks, the path and the body. The
// rows without a body have undefined there.
it.each([
  ['to let a client block somebody', 'regular', manage, { id: 1341, status: 'Block', name: 'Why' }],
  [
    'to block somebody who isn’t a client',
    'many-clients',
    manage,
    { id: 1001, status: 'Block', name: 'Why' },
  ],
  [
    'the history of somebody who isn’t a client',
    'many-clients',
    '/rest/v2/specialist/auditForClient/1001',
    undefined,
  ],
  [
    'the clinic details of another specialist’s client',
    'many-clients',
    '/rest/v2/appointment/booked/clientClinicDetails',
    undefined,
  ],
  [
    'a reply to another specialist’s review',
    'many-clients',
    '/rest/v2/specialist/replyReview',
    { id: 200100, data: 'Thanks' },
  ],
])('refuses %s', async (_, account, path, body) => {
  // Expects exactly 400, so a missing route, which would give 404, can't pass for a refusal.
  expect((await askAs(createBackend(), account)(path, body)).status).toBe(400)
})

it('mails the reply to a new review to the client who wrote it', async () => {
  const backend = createBackend()
  const specialist = askAs(backend, 'specialist')
  const rating = { appUuid: 'sleep-review', score: [{ id: 1, data: 5 }], observations: 'It helped' }
  await askAs(backend, 'client')('/rest/v2/appointment/action/rateVideoConference', rating)

  // A null `userID` asks for the specialist's own reviews. The new review is expected first, and
  // its id is needed for the reply.
  const [{ id }] = await read(specialist('/rest/v2/public/provider/getReviews', { userID: null }))
  await specialist('/rest/v2/specialist/replyReview', { id, data: 'I am glad' })
  expect(outboxIn(backend)[0]).toMatchObject({
    to: 'maya@example.com',
    text: expect.stringContaining('I am glad'),
  })
})

// The five sessions differ in price, length, age and status, so that each figure depends on a
// different selection of them.
it('calculates the figures and the chart from sessions that took place', async () => {
  const backend = createBackend()
  // Taken before the list is emptied below, as the pattern from which each session inherits its
  // specialist, client and currency.
  const [first] = meetingsIn(backend)
  const lasting = (minutes: number, startDate = Date.now()) => ({
    startDate,
    endDate: startDate + minutes * 60_000,
  })
  // Only the first three count. This month has 60 and 30 minutes, so the average is 45. The paid
  // ones cost 300 and 100, which makes 400 in total and 200 on average. The third has another
  // client, so there are two clients to date but one this month.
  const sessions = [
    { price: 300, ...lasting(60) },
    { price: 0, free: true, isInstant: true, ...lasting(30) },
    { price: 100, clientId: 1200, ...lasting(30, Date.now() - 200 * 24 * 3_600_000) },
    { status: 'REFUNDED' as const, ...lasting(50) },
    { status: 'BOOKED' as const, ...lasting(50) },
  ]
  // `splice` changes the array in place, so the backend itself sees the new sessions. Assigning a
  // new array to a variable wouldn't reach it.
  meetingsIn(backend).splice(0, Infinity, ...sessions.map((session) => ({ ...first!, ...session })))

  const specialist = askAs(backend, 'specialist')
  expect(await read(specialist('/rest/v2/appointment/info/dashbordAnalyticInfo'))).toMatchObject({
    monthPaidAppCount: 1,
    monthFreeAppCount: 1,
    monthCustomerCount: 1,
    monthTimeAvg: '45 min',
    toDateMoneyTotal: '400 RON',
    toDateMoneyAvg: '200 RON',
    toDateCustomerCount: 2,
  })
  const rows = await read(specialist('/rest/v2/specialist/profile/dashboardAnalyticInfo'))
  // The last row is the current week. The session from 200 days ago lies outside the twelve weeks
  // of the chart.
  expect(rows.at(-1)).toMatchObject({ instant: 1, online: 2, offline: 0, paid: 1, free: 1 })
})
