/*
 * Mounts the free meeting page with a router and a store, and checks what it shows and what it
 * passes to the mocked `book`. The clock stands at 9:00 on March 22nd 2027, and the default reply
 * offers one time, at 23:30 that day, so the tests can compare exact texts. To play a user who
 * leaves and returns, a test unmounts the page and calls `open` again.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { pemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { book } from '@/core/navigation/appointmentPages'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { getStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { SignUpForm } from '@/features/accounts'
import { createStore } from '@/store'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { reviewValues, toCalendarSlot } from './calendarSlots'
import FreeMeeting from './FreeMeeting.vue'

// Automocking turns `book` into a function that does nothing, but keeps plain constants such as
// `GUIDANCE_PROFILE`, which the page compares with the stored message's specialist.
vi.mock('@/core/navigation/appointmentPages')
// The account forms are mocked. They have their own tests, and would need the captcha and Cordova.
vi.mock('@/features/accounts', () => ({
  SignUpForm: { props: ['callback'], render: () => null },
  LoginForm: {},
  RecoverForm: {},
}))

const slotsPath = 'GET /rest/v2/public/availableSlots/3'
const slotAt = (month: number, hour: number) => {
  // Months count from 0, so `slotAt(2, 23)` runs from 23:30 on March 22nd to 00:30 on the next
  // day.
  const startDate = new Date(2027, month, 22, hour, 30).getTime()
  return { id: '', startDate, endDate: startDate + 3_600_000 }
}
const late = slotAt(2, 23)
/**
 * Exactly the shortest length that the page accepts. One character less keeps the button disabled.
 */
const message = 'x'.repeat(100)
const handedOver = { appUuid: '', specialist: 'pemix', startDate: late.startDate, bookingMessage: message }

let page: VueWrapper
beforeEach(() => {
  // Only `Date` is faked. The real timers go on running, which `vi.waitFor` and the page's own
  // timeouts need.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 2, 22, 9) })
  vi.mocked(book).mockClear()
  getLocalStorage().clear()
  getLocalStorage().setItem('SSOcookie', 'token')
  answerRequests({ [slotsPath]: { slots: [late] }, '*': false })
})

/**
 * A new store is made unless the test passes one, so a second call acts like a reload: the page
 * finds only what was kept outside the store.
 */
async function open(address = '/', store = createStore()) {
  const routes = [{ path: '/', component: FreeMeeting }]
  const router = createRouter({ history: createMemoryHistory(), routes })
  await router.push(address)
  page = await mountApp(FreeMeeting, { store, router, plugins: [pemixRoute, pemixAnalytics] })
}
async function tap(text: string) {
  await page
    .findAll('button')
    .find((button) => button.text() === text)!
    .trigger('click')
  await flushPromises()
}
const sendButton = () => page.get<HTMLButtonElement>('[data-tst="SEND_MESSAGE"]')

it('lets a visitor choose a time, write a message and sign up, and then opens the booking page', async () => {
  await open()
  await tap('23:30 - 00:30')
  await page.get('textarea').setValue(message.slice(1))
  expect([sendButton().text(), sendButton().element.disabled]).toEqual(['1 characters to go', true])
  await page.get('textarea').setValue(message)
  await tap('Continue to authentification')
  // Going back from page 2 must keep the time and the message. Otherwise the next tap would meet a
  // disabled button.
  page.vm.$router.back()
  await flushPromises()
  await tap('Continue to authentification')

  expect(page.text()).toMatch(/Step 2 of 2.*Monday, March 22nd 2027 at 23:30.*60 minutes/)
  expect(book).not.toHaveBeenCalled()
  const signUp = await vi.waitFor(() => page.getComponent(SignUpForm))
  // The mocked form shows nothing to fill in, so calling its callback plays the finished sign-up.
  signUp.props('callback')?.()
  expect(book).toHaveBeenCalledExactlyOnceWith(expect.anything(), handedOver)
})

it('a user who comes back from the booking page finds the message again, but not the chosen time', async () => {
  await open()
  await page.get('textarea').setValue(message)
  page.unmount()
  await open()
  expect(page.get('textarea').element.value).toBe('')
  await page.get('textarea').setValue(message)
  await tap('23:30 - 00:30')
  await tap('Continue to authentification')
  const signUp = await vi.waitFor(() => page.getComponent(SignUpForm))
  signUp.props('callback')?.()

  // The second address makes the page book a complete draft by itself. Handing over has dropped
  // the time, so the draft is incomplete and `book` isn't called again.
  for (const address of ['/', '/?loggedin=true']) {
    page.unmount()
    await open(address)
    expect(page.get('textarea').element.value).toBe(message)
  }
  expect(book).toHaveBeenCalledOnce()

  vi.setSystemTime(Date.now() + 12 * 3_600_000)
  page.unmount()
  await open()
  expect(page.get('textarea').element.value).toBe('')
})

it.each(['/', '/?loggedin=true'])(
  'takes back a message that is changed after the booking page (%s)',
  async (address) => {
    const store = createStore()
    store.commit('appointments/setBookingMessage', { specialist: 'pemix', text: message })
    await open(address, store)
    // Opening the page must not empty the message yet. The watch that does so starts after the
    // stored text has been put in place.
    expect(store.state.appointments.bookingMessage?.text).toBe(message)
    await page.get('textarea').setValue(message.slice(1))
    expect(store.state.appointments.bookingMessage?.text).toBe('')
  },
)

it.each([
  ['a client finds her message again', 'maya', 'maya', message],
  ['another client doesn’t find it', 'maya', 'dan', ''],
  ['a visitor doesn’t find a client’s message', 'maya', '', ''],
  ['a client doesn’t find a visitor’s message', '', 'maya', ''],
])('after the phone has closed the page, %s', async (_, writer, reader, found) => {
  await open()
  getStore().commit('userInfo/updateUserUUID', writer)
  await page.get('textarea').setValue(message)
  await open()
  // The reader becomes known only after the page has opened, so the draft has to follow a change
  // of account on the open page.
  getStore().commit('userInfo/updateUserUUID', reader)
  await flushPromises()
  expect(page.get('textarea').element.value).toBe(found)
})

it('a visitor who logs in elsewhere while the sign-up form is open can book on the first page', async () => {
  await open()
  await tap('23:30 - 00:30')
  await page.get('textarea').setValue(message)
  await tap('Continue to authentification')
  // The changed login state takes the page back to step 1. The draft is still complete there, so
  // one tap books it.
  getStore().commit('userInfo/updateIsLoggedIn', true)
  await flushPromises()
  expect(page.text()).not.toContain('Step 2')
  await tap('Book free session')
  expect(book).toHaveBeenCalledExactlyOnceWith(expect.anything(), handedOver)
})

it.each(['31', 'April 2027'])('clears the chosen time when the user selects %s', async (other) => {
  await open()
  await page.get('textarea').setValue(message)
  await tap('23:30 - 00:30')
  expect(sendButton().element.disabled).toBe(false)
  await tap(other)
  expect(sendButton().element.disabled).toBe(true)
})

it.each(['Retry', 'May 2027'])(
  'shows the last selected month, and loads it again on "%s"',
  async (button) => {
    await open()
    // April's reply is held back until May has loaded. Arriving last, it must not replace May's
    // times.
    const april = laterReply()
    answerRequests({ [slotsPath]: april.reply })
    await tap('April 2027')
    answerRequests({ [slotsPath]: new TypeError('offline') })
    await tap('May 2027')
    // Changing the month keeps day 22 selected, so the time on May 22nd is visible without another
    // tap.
    answerRequests({ [slotsPath]: { slots: [slotAt(4, 10)] } })
    await tap(button)
    april.arrive({ slots: [slotAt(3, 8)] })
    await flushPromises()
    expect(page.text()).toContain('10:30 - 11:30')
  },
)

it.each([
  ['books a finished draft', true],
  ['keeps the message of a draft without a time', false],
])('after a login on another page, %s', async (_, hasTime) => {
  await open()
  await page.get('textarea').setValue(message)
  if (hasTime) await tap('23:30 - 00:30')
  page.unmount()

  await open('/?loggedin=true')
  expect(vi.mocked(book).mock.calls.map(([, start]) => start)).toEqual(hasTime ? [handedOver] : [])
  expect(page.get('textarea').element.value).toBe(message)
})

it.each([
  ['ro', 'Luni', 'Martie'],
  ['hr', 'Ponedjeljak', 'Ožujka'],
])('puts the day before the month in the language "%s"', (locale, weekday, month) => {
  // Croatian needs the genitive "ožujka" beside a day, not the month's plain name "ožujak".
  expect(reviewValues(toCalendarSlot(late), locale)).toEqual([weekday, 22, month, 2027, '23:30'])
})
