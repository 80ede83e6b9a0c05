/*
 * Exercises the appointment editor from outside: each test sends requests as the specialist, the
 * client or a visitor without an account, then checks the reply, the stored records or the outbox.
 * One backend serves the whole file and is reset before each test, so demo appointments such as
 * `booked` are back in their first state every time. `offer` creates most of the appointments, and
 * its fixed defaults let a test name only the field it is about. Refusals are read from the JSON
 * body and not from the HTTP status.
 */
import { beforeEach, expect, it } from 'vitest'
import { askAs } from '../../../tests/support/askBackend'
import { createBackend } from '../..'
import { outboxIn } from '../../local/outbox'
import { accountByEmail, demoAccount } from '../../people/records'
import { meetingsIn } from '../records'

const backend = createBackend()
beforeEach(backend.reset)

const hour = 60 * 60_000
/**
 * Gives 10:00 local time, counted in days from today, as a timestamp. `setHours` carries hours
 * beyond 23 into later days and negative ones into earlier days: `inDays(1)` sets hour 34, which
 * is 10:00 tomorrow, and `inDays(-1)` sets hour -14, which is 10:00 yesterday.
 */
const inDays = (days: number) => new Date().setHours(24 * days + 10, 0, 0, 0)
/**
 * Returns the stored record itself, so a test can also change an appointment through it. With an
 * unknown id it gives undefined despite the `!`, and the test then fails when it reads a field.
 */
const meeting = (id: string) => meetingsIn(backend).find((candidate) => candidate.id === id)!

/**
 * Binds a demo login once, so that a test reads like "client asks for path". Without a word, the
 * request is sent without a login.
 */
const as = (word?: string) => async (path: string, body?: unknown) =>
  (await askAs(backend, word)(`/rest/v2${path}`, body)).json()
const [specialist, client, visitor] = [as('specialist'), as('client'), as()]

/**
 * Saves a one-hour online offer. `sdate` is taken out of the other fields because `edate` is
 * derived from it.
 */
function offer(
  { sdate = inDays(20), ...fields }: { sdate?: number; [field: string]: unknown } = {},
  ask = specialist,
) {
  // The id 0 makes the server create an appointment instead of changing one.
  const usual = { id: 0, title: 'Talk', sessionType: 'online', price: 200, billingLegal: 20010 }
  // `fields` comes last, so a test can replace any default, even the derived `edate`.
  return ask('/appointment/action/addUpdate', { ...usual, sdate, edate: sdate + hour, ...fields })
}

// Both offers cost 200, so the filter would let the private one through if the slots contained it.
// `toMatchObject` also compares the length of an array, so exactly one slot may remain.
it('lists open offers among the slots, and reserves private offers for their client', async () => {
  const open = await offer()
  const hers = await offer({ sdate: inDays(21), uuidConsumer: demoAccount(backend, 'client').uuid })
  const { slots } = await visitor(`/public/availableSlots/2001?from=${inDays(19)}`)
  expect(slots.filter(({ price }: { price: number }) => price === 200)).toMatchObject([{ id: open.id }])
  expect(meeting(hers.id)).toMatchObject({ status: 'WAITING', clientId: 1001, isPrivate: true })
})

// The four answers stand for the state before any booking and after each of three attempts at two
// places. The third client finds no place, so there are still only two participants' appointments.
// These must carry the group's own description and billing entity, which is why 20011 differs from
// the default in `offer`.
it('offers a group meeting until its last place is taken', async () => {
  const about = { description: 'Bring a mat', billingLegal: 20011 }
  const { id } = await offer({ participantsNo: 2, ...about })
  const isOffered = async () =>
    (await visitor('/public/availableSlots/2001')).slots.some((slot: { id: string }) => slot.id === id)
  const offered = [await isOffered()]
  for (const word of ['client', 'regular', 'two-credits']) {
    await as(word)(`/appointment/${id}/acceptBookingTerms`)
    offered.push(await isOffered())
  }
  expect(offered).toEqual([true, true, false, false])
  expect(meetingsIn(backend).filter(({ parentId }) => parentId === id)).toMatchObject([about, about])
})

it('opens an account for a client whom the specialist adds, and mails her a link to set the password', async () => {
  const add = (email: string) =>
    specialist('/account/createAppointmentClient', { email, fname: 'Dora', lname: 'Pop' })
  const { uuid } = await add('Dora@example.org')
  const { id } = await offer({ uuidConsumer: uuid })

  const account = accountByEmail(backend, 'dora@example.org')!
  expect(meeting(id).clientId).toBe(account.id)
  // The first address is the one just added, now in lower case. The other two must already belong
  // to demo accounts.
  for (const email of ['dora@example.org', 'maya@example.com', 'andrei@example.com'])
    expect(await add(email)).toEqual({ translationKey: 'generic.userAlreadyExists' })
  const link = expect.stringContaining(encodeURIComponent(account.resetToken!))
  // Comparing the whole outbox shows that the three refused attempts sent no mail.
  expect(outboxIn(backend)).toEqual([expect.objectContaining({ to: 'dora@example.org', link })])
})

// Each row holds a function, so its request is sent inside the test, after the reset, and not
// while the table is being built.
it.each([
  ['in the past', () => offer({ sdate: inDays(-20) }), 'This time has passed'],
  [
    'that overlaps another one',
    () => offer({ sdate: meeting('booked').startDate - hour / 2 }),
    'another appointment',
  ],
  ['that is already booked', () => offer({ id: 'booked' }), 'no longer be changed'],
  [
    'for a stranger',
    () => offer({ uuidConsumer: demoAccount(backend, 'no-office').uuid }),
    'none of your clients',
  ],
  ['as a client', () => offer({}, client), 'Only a specialist'],
])('refuses to save an appointment %s', async (_, save, reason) => {
  expect((await save()).errorMessage).toContain(reason)
})

// The numbers show the costs: an hour uses up 3 free meetings and a quarter of an hour uses 1.
// Shortening the offer therefore raises the balance from 0 to 2, and deleting it makes it 3 again.
it('uses up the specialist’s free meetings, and gives them back when a free appointment is shortened or deleted', async () => {
  const left = async () => (await specialist('/provider/settings/settingsWithoutClients')).freeMeets
  const { id } = await offer({ isFree: true })
  expect(await left()).toBe(0)
  expect(await offer({ isFree: true, sdate: inDays(21) })).toEqual({
    translationKey: 'appointments.notEnoughFreeMeetCredits',
  })
  await offer({ id, isFree: true, edate: inDays(20) + hour / 4 })
  expect(await left()).toBe(2)

  const abroad = { legalCountryID: 'DE', bankAccounts: [{ currency: 'EUR' }] }
  // The current billing details are read and sent back with only the country and the bank accounts
  // replaced. Saving them deletes the offer, which returns its last free meeting.
  await specialist('/specWizard/billingInfo', { ...(await specialist('/specWizard/billingInfo')), ...abroad })
  expect([meeting(id).status, await left()]).toEqual(['DELETED', 3])
})

it('lets only the specialist move an appointment to a time that is offered to others, and only the client accept it', async () => {
  const { id: inTheWay } = await offer()
  const move = { id: 'booked', startDate: new Date(inDays(20)) }
  // Even the confirming action is refused here, because only the specialist may displace offers.
  expect(await client('/appointment/action/confirmReschedule', move)).toMatchObject({
    translationKey: 'appointments.specialistAppsOverlapping',
  })
  // The first request only warns and names the offer in the way. Nothing may have changed yet, as
  // the status below proves.
  expect(await specialist('/appointment/action/reschedule', move)).toEqual({
    errorCode: -15,
    errorMessage: expect.stringContaining('Talk'),
  })
  expect(meeting(inTheWay).status).toBe('WAITING')

  await specialist('/appointment/action/confirmReschedule', move)
  // The specialist proposed this time himself, so his approval must have no effect.
  await specialist('/appointment/booked/cust/approveNewTime')
  expect([meeting(inTheWay).status, meeting('booked').status]).toEqual(['DELETED', 'NEW TIME PROPOSED'])
  await client('/appointment/booked/cust/approveNewTime')
  expect(meeting('booked')).toMatchObject({ status: 'BOOKED', startDate: inDays(20) })
})

it('refuses to approve a new time that has passed', async () => {
  // The proposal is moved to yesterday directly in the record, because the routes refuse to
  // propose a time in the past.
  Object.assign(meeting('moved-by-him'), { startDate: inDays(-1), endDate: inDays(-1) + hour })
  expect(await client('/appointment/moved-by-him/cust/approveNewTime')).toHaveProperty('errorMessage')
  // `proposedBy` must survive the refusal. Otherwise it would no longer be known who has to
  // answer.
  expect(meeting('moved-by-him')).toMatchObject({ status: 'NEW TIME PROPOSED', proposedBy: 2001 })
})

it.each(['free', 'group', 'group-1200', 'ready'])(
  'refuses to reschedule an appointment that is free, in a group or about to begin: %s',
  async (id) => {
    const reply = await specialist('/appointment/action/reschedule', { id, startDate: new Date(inDays(20)) })
    expect(reply.translationKey).toBe('appointments.cannotBeRescheduled')
  },
)

it("stores a client's stars and comment as one review, and hides the specialist's tags for the session from the client", async () => {
  // Sends one page of the rating form: one answer, a comment, or both.
  const rate = (score: unknown, observations: string | null = null, ask = client) =>
    ask('/appointment/action/rateVideoConference', { appUuid: 'sleep-review', score: [score], observations })
  await rate({ id: 1, data: 5 })
  await rate({ id: 2, data: 4 })
  // A comment without a score must keep the stars sent before, so the average stays (5 + 4) / 2 =
  // 4.5. The specialist's attempt below must change neither the stars nor the comment.
  await rate(null, 'It helped.')
  await rate({ id: 3, data: 1 }, 'His own words', specialist)
  expect(
    await visitor('/public/provider/getReviewsWithCount', { userID: 2001, amount: 1, index: 0 }),
  ).toMatchObject({
    count: 26,
    list: [{ user: 'Maya', rating: 4.5, comment: 'It helped.' }],
  })
  expect(await client('/appointment/sleep-review/tags')).toHaveProperty('errorMessage')
})
