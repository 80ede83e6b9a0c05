/*
 * Checks that what a specialist saves in the settings, weekly hours and store tabs reaches the
 * people it concerns: clients see the new prices, slots and message limits, and bad values are
 * refused. The tests talk to an in-memory backend through its HTTP routes, and read slots and
 * limits straight from its state where that is simpler. The backend is shared, so it is reset
 * before each test; otherwise one test's prices or absences would leak into the next.
 */
import { beforeEach, expect, it } from 'vitest'
import type { StoreTab } from '@/types/practice'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { slotsOf } from '../appointments/slots'
import { checkMayWrite, limitFor } from '../messages/rules'
import { asSpecialist, demoAccount } from '../people/records'
import type { Week } from '../people/week'

const backend = createBackend()
beforeEach(backend.reset)

const as = (word?: string) => async (path: string, body?: unknown) =>
  (await askAs(backend, word)(`/rest/v2${path}`, body)).json()
const [he, visitor] = [as('specialist'), as()]
const slots = () => slotsOf(backend, asSpecialist(demoAccount(backend, 'specialist')))
const hour = 60 * 60_000

/**
 * The route checks the title, language, discount and more on every save, so the current settings
 * are read first and sent back with the change on top. The answer to the save is returned, so a
 * refusal shows up only if the test looks at it.
 */
const saveSettings = async (change: object, ask = he) =>
  ask('/specWizard/prov/settings', { ...(await ask('/specWizard/settings')), ...change })
const saveWeek = async (change: (week: Week) => object) => {
  const week = await he('/specWizard/availability')
  return he('/specWizard/availability', { ...week, ...change(week) })
}
/**
 * Leaves one range per weekday, the first, and gives it the price. The ranges come from the stored
 * week, so their hours stay as they were.
 */
const priced = (price: number, checked: boolean) => (week: Week) => ({
  weekdays: week.weekdays.map((day) => ({ ...day, checked, range: [{ ...day.range[0], price }] })),
})

it.each([
  ['weekly hours whose sessions have a negative length', () => saveWeek(() => ({ meetingDuration: -15 }))],
  ['hours below the lowest price', () => saveWeek(priced(49, true))],
  ['a default length of 0', () => saveSettings({ appDuration: 0 })],
  ['a default price below the lowest', () => saveSettings({ price: 9, currency: 'EUR' })],
  ['another specialist’s settings', () => he('/specWizard/settings?specialistID=2002')],
  ['renewing a premium account that doesn’t exist', () => he('/specWizard/premium', { autoRenew: true })],
])('refuses %s', async (_, ask) => {
  expect(await ask()).toHaveProperty('errorMessage')
})

it('accepts any price on days that aren’t ticked, and offers no slots on them', async () => {
  expect(await saveWeek(priced(1, false))).toBe(true)
  expect(slots().map(({ id }) => id)).toEqual(['open-offer'])
})

// The absence runs from 10 to 12 days ahead. Its start is sent as a date and its end as a number,
// and both must come back as milliseconds.
it('offers no slots during an absence, nor at shorter notice than the specialist wants', async () => {
  const [from, to] = [Date.now() + 240 * hour, Date.now() + 288 * hour]
  const range = { from: new Date(from), to }
  // This range covers every moment from 1970 until long after the absence. If an unticked absence
  // counted, no slot would be left and the last expectation would fail.
  const unticked = { checked: false, range: { from: 0, to: 2 * to } }
  await saveWeek(() => ({ outOfOffice: [{ checked: true, range }, unticked] }))
  await saveSettings({ meetingExpiration: 48 * 60 })

  expect((await he('/specWizard/availability')).outOfOffice[0].range).toEqual({ from, to })
  expect(slots().filter(({ startDate, endDate }) => endDate > from && startDate < to)).toEqual([])
  // The notice is 48 * 60 = 2880 minutes, or 48 hours. Comparing with 47 leaves an hour of slack
  // for the clock.
  expect(slots()[0]?.startDate).toBeGreaterThan(Date.now() + 47 * hour)
})

it('shows clients the price and the other settings that a specialist has saved', async () => {
  const change = { sendMoneyBack: false, showChat: false, proactiveSearchMessage: 'Welcome' }
  const session = { price: 400, preferredAppointmentType: 'Offline', appDuration: 45 }
  await saveSettings({ ...change, ...session, firstMeetingDiscount: '25' })

  const page = '/public/profile-page/andrei-munteanu'
  expect(await visitor(`${page}/profile-model`)).toMatchObject({
    showChat: false,
    profile: { price: 400, sendMoneyBack: false },
  })
  expect(await visitor(`${page}/specialist-details`)).toMatchObject({ proactiveSearchMessage: 'Welcome' })
  const { startDate, endDate, sessionTypeCode } = slots().at(-1)!
  // 45 minutes are 0.75 of an hour. The slot follows the new defaults because the weekly hours
  // still had the old ones.
  expect([sessionTypeCode, endDate - startDate]).toEqual(['Offline', 0.75 * hour])
  const booking = `/public/bookingWizard/slot/andrei-munteanu/${startDate}/details`
  // A visitor without an account gets the first-session discount: 400 less 25% is 300. The demo
  // client pays the full 400.
  expect(await visitor(booking)).toMatchObject({ initialPrice: 300 })
  expect(await as('client')(booking)).toMatchObject({ initialPrice: 400 })
  // This path lies outside `/rest/v2`, so it can't go through `as`. Saving a discount above 0 is
  // what adds the FIRST_SESSION benefit.
  const found = await askAs(backend)('/api/helpstore/v1/specialists?benefit=FIRST_SESSION')
  expect((await found.json()).content[0]).toMatchObject({ name: 'Andrei Munteanu', price: 400 })
})

it.each([
  ['specialist', false],
  ['premium', true],
])('lets "%s" change premium fields: %s; and lets nobody change the fees', async (word, mayChange) => {
  await saveSettings(
    { longBeforeStartSMS: true, onBookingSMS: true, pemixPercent: 0, freeMeets: 99 },
    as(word),
  )
  const settings = await as(word)('/specWizard/settings')
  // The fee comes from a constant, so the 0 that was sent has no effect.
  expect(settings).toMatchObject({ longBeforeStartSMS: mayChange, onBookingSMS: true, pemixPercent: 15 })
  expect(settings.freeMeets).not.toBe(99)
})

it('sells only active products, and limits the messages of new and of existing clients', async () => {
  const store: StoreTab = await he('/specWizard/store')
  const products = [{ product: 'twoWeeks', price: 30, currency: 'EUR', status: true }]
  await he('/specWizard/store', { ...store, products, messageLimit: 20, newClientMessageLimit: 0 })

  const offered = await visitor('/public/profile-page/andrei-munteanu/paidChatProducts')
  // Matching an array also compares its length, so a second product in the answer would fail here.
  expect(offered.products).toMatchObject([{ product: 'twoWeeks', clientPrice: 30, currencyCode: 'EUR' }])
  const andrei = demoAccount(backend, 'specialist')
  expect(limitFor(backend, demoAccount(backend, 'client'), andrei)?.id).toBe(20)
  // A limit of 0 means that new clients can't write at all; it isn't read as "no limit".
  expect(() => checkMayWrite(backend, demoAccount(backend, 'newcomer'), andrei)).toThrow()
})
