/*
 * Tests the booking module through a real store with prepared replies. The main concern is which
 * reply may change the state: the latest request for a field wins, and a reset drops what is still
 * under way. The other tests cover ids in paths, the conversion of the client's details and the
 * reasons given for a failed slot.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { getI18n } from '@/core/sharedInstances'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts({ bookingWizardV2: { completeBooking: 'Complete your booking' } })
  store = createStore()
})

it('rejects an id that would lead to another path', async () => {
  const asked = answerRequests({ '*': {} })
  await expect(store.dispatch('booking/getAppDetails', { appId: '..' })).rejects.toThrow("can't stand")
  // The id is refused while the path is being built, so no request goes out.
  expect(asked).toEqual([])
})

it('keeps the appointment that was requested last, even if another reply arrives later', async () => {
  const first = laterReply()
  answerRequests({
    'GET /rest/v2/public/bookingWizard/app/a': first.reply,
    'GET /rest/v2/public/bookingWizard/app/b': { title: 'B' },
  })
  const a = store.dispatch('booking/getAppDetails', { appId: 'a' })
  await store.dispatch('booking/getAppDetails', { appId: 'b' })
  // The late reply still reaches the caller that asked for it, but is no longer written to the
  // state.
  first.arrive({ title: 'A' })
  expect(await a).toEqual({ title: 'A' })
  expect(store.state.booking.bookingAppDetails).toEqual({ title: 'B' })
})

it('clears the data of the last booking, and drops its late replies', async () => {
  const details = laterReply()
  answerRequests({ '*': details.reply })
  store.commit('booking/setVoucherCode', 'VOUCHER_500')
  store.commit('booking/setAppId', 'a')
  const loading = store.dispatch('booking/getAppDetails', { appId: 'a' })
  // The reset takes the translator as its payload, since it also fills in the page's titles.
  store.commit('booking/resetState', getI18n())
  details.arrive({ title: 'A' })
  await loading

  store.commit('booking/updateMeetingType', 'Online')
  store.commit('booking/updateBookingDetailsField', { field: 'payFaster', data: true })
  expect(store.state.booking).toMatchObject({
    appId: undefined,
    voucherCode: '',
    bookingAppDetails: { sessionTypeCode: 'Online' },
    bookingClientDetails: { payFaster: true },
    bookingPageDetails: { context: 'setup', titles: { setup: 'Complete your booking' } },
  })
  // Needs its own check, because toMatchObject ignores extra properties and would let a leftover
  // title pass.
  expect(store.state.booking.bookingAppDetails.title).toBeUndefined()
})

// Only the first two parts of the name are kept, so "Salta" is dropped. A missing zone is treated
// as an empty text and gives two empty parts.
it.each([
  ['Europe/Bucharest', 'Europe', 'Bucharest'],
  ['America/Argentina/Salta', 'America', 'Argentina'],
  ['UTC', 'UTC', ''],
  [null, '', ''],
])('splits the time zone %s into "%s" and "%s"', async (timezone, timezoneCountry, timezoneRegion) => {
  // The phone code here is the text "null", which the module turns into a real null.
  answerRequests({ 'GET /rest/v2/client/personalInfo': { timezone, phoneCountryCode: 'null' } })
  await store.dispatch('booking/getCustomerDetails')
  await expect
    .poll(() => store.state.booking.bookingCustomerDetails)
    .toMatchObject({ timezoneCountry, timezoneRegion, phoneCountryCode: null })
})

// A reply whose body is an object is passed on unchanged. Plain text or a lost connection has no
// such body, so the error's message is wrapped in a new one.
it.each([
  [Response.json({ translationKey: 'taken' }, { status: 400 }), { translationKey: 'taken' }],
  [Response.json({ errorCode: 4 }, { status: 409 }), { errorCode: 4 }],
  [new Response('Not here', { status: 404 }), { errorMessage: 'Request failed with status 404' }],
  [new Error('offline'), { errorMessage: expect.stringContaining('Network error') }],
])('rejects with the reason why a slot can’t be booked', async (reply, body) => {
  answerRequests({ '*': reply })
  const question = { pemixUrl: 'ana', slotStart: 1 }
  await expect(store.dispatch('booking/getSlotDetails', question)).rejects.toEqual(body)
})
