/*
 * Mounts the two onboarding components with simulated replies and works them as a user would, by
 * pressing buttons found by their text. The tests for `OnboardingClient` cover its slides, the
 * questions on the last one and the order in which the answers are saved. `Onboarding` is tested
 * by role, with its number of pages and the moment when the end is reported. The postponement
 * lives in local storage, so it is cleared before each test.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, test, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { getCompanyByCode } from '@/core/partners/currentCompany'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { getLocalStorage } from '@/core/storage'
import { createStore } from '@/store'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import Onboarding from './Onboarding.vue'
import OnboardingClient from './OnboardingClient.vue'
import { isPostponed, postpone } from './postponement'

/**
 * These keys have the form that `answerRequests` expects, and that its recorded requests show.
 */
const domains = 'GET /api/helpstore/v1/filters/domains'
const services = 'GET /rest/nom/service'
const email = 'POST /rest/v2/client/notificationEmail'
const settings = 'POST /rest/user/settings'

beforeEach(() => {
  getLocalStorage().removeItem('setPersonalEmailSnooze')
  // Replaces the notices with stubs that return a function, as callers may expect one for closing
  // the notice.
  for (const kind of ['notice', 'error'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
})

/** Quasar renders dialogs at the end of the page, outside their component. */
const dialog = () => document.querySelector<HTMLElement>('.q-dialog')
const text = () => dialog()?.textContent ?? ''
/**
 * The label must match exactly, apart from outer spaces. A missing dialog or button throws and so
 * fails the test. The flush lets simulated replies arrive and the page render before the next
 * step.
 */
async function press(name: string) {
  const buttons = [...dialog()!.querySelectorAll('button')]
  buttons.find((button) => button.textContent?.trim() === name)!.click()
  await flushPromises()
}

test('the last slide stays open until a corporate client’s private e-mail address is saved', async () => {
  const options = { [domains]: [{ code: 'A', name: 'Sleep' }], [services]: [{ code: 'B', name: 'Chat' }] }
  // The later `services` entry overrides the one from `options`, so just one of the two lists
  // fails to load.
  answerRequests({ ...options, [services]: new TypeError('offline') })
  // With a postponement stored, the last slide is shown at once, without pressing through the
  // others.
  postpone()
  const store = createStore()
  await mountApp(OnboardingClient, { store, props: { corporateCustomer: true } })
  expect(text()).toContain('One last step')
  answerRequests({ ...options, [email]: new TypeError('offline') })
  await press('Retry')

  const field = dialog()!.querySelector('input')!
  // The messages show the order of the checks: the address must be present, then valid, and then
  // the choices are looked at.
  for (const [typed, told] of [
    ['', 'Email address is mandatory'],
    ['nora@', 'Email address is not valid'],
    ['nora@example.com', 'Please select interests and services'],
  ]) {
    field.value = typed!
    // Setting `value` from a script fires no event, so Vue would miss the new text without this
    // one.
    field.dispatchEvent(new Event('input'))
    await press('Get started')
    expect(notify.notice).toHaveBeenLastCalledWith({ title: told })
  }

  await press('Sleep')
  await press('Chat')
  await press('Get started')
  expect(notify.error).toHaveBeenCalledTimes(2)
  // The save has failed, so the postponement must still be there.
  expect(getLocalStorage().getItem('setPersonalEmailSnooze')).not.toBeNull()

  const asked = answerRequests({ '*': true })
  await press('Get started')
  // The order matters: the onboarding is reported as done after the address and the choices have
  // been sent.
  expect(asked.map(({ request, body }) => [request, body])).toEqual([
    [email, 'nora@example.com'],
    [settings, { interests: ['A'], services: ['B'] }],
    ['GET /rest/account/cust/onboard', undefined],
  ])
  expect(store.state.userInfo.clientNeedsOnboarding).toBe(false)
  expect(getLocalStorage().getItem('setPersonalEmailSnooze')).toBeNull()
})

test('clients who have already given a private e-mail address aren’t asked for one', async () => {
  answerRequests({ '*': [] })
  postpone()
  await mountApp(OnboardingClient, {
    props: { corporateCustomer: true, notificationEmail: 'nora@example.com' },
  })
  expect(text()).toContain('One last step')
  expect(dialog()!.querySelector('input')).toBeNull()
})

test('a partner can show its employees its own note on data processing', async () => {
  answerRequests({ '*': [] })
  // Nothing is postponed here, so the first slide is open. `buildSlides` puts the company's note
  // there in place of the general paragraph.
  await mountApp(OnboardingClient, {
    props: { corporateCustomer: true, companyInfo: getCompanyByCode('dasolincompany') },
  })
  const note = dialog()!.querySelector('a')!
  expect(note.textContent).toBe('Information note on data processing')
  expect(note.href).toMatch(/\/help\/dasolin-employees$/)
  expect(text()).toContain('By using Orvia platform as an employee of Dasolin Romania')
})

test('"Remind me later" hides the slides for three days', () => {
  // Also fakes `Date`, which `advanceTimersByTime` moves along.
  vi.useFakeTimers()
  expect(isPostponed()).toBe(false)
  postpone()
  // Three days are 259,200,000 ms. One millisecond earlier the slides are still hidden, and at
  // exactly three days they are due again.
  vi.advanceTimersByTime(3 * 86_400_000 - 1)
  expect(isPostponed()).toBe(true)
  vi.advanceTimersByTime(1)
  expect(isPostponed()).toBe(false)
})

// Clients are done when they reach the last page, specialists when they press its button.
it.each([
  ['cust', 5, '/rest/account/cust/onboard'],
  ['prov', 7, '/rest/account/prov/onboard'],
  ['other', 7, 'nobody'],
])('the role "%s" sees %i pages, and the end is reported to %s', async (role, pages, path) => {
  const asked = answerRequests({ '*': false })
  // Filters the growing list at each call, so the second check includes the reports from the
  // first.
  const reports = () =>
    asked.filter(({ request }) => request.includes('/onboard')).map(({ request }) => request)
  const welcome = await mountApp(Onboarding, { props: { role }, plugins: [pemixRoute] })

  // One press fewer than there are pages: 4 presses lead a client to page 5.
  for (let page = 1; page < pages; page++) await press('Continue')
  expect(reports()).toEqual(role === 'cust' ? [`GET ${path}`] : [])
  // The header's button goes back one page. "Continue" then reaches the last page again, so a
  // client is reported twice, but a specialist once, by the final button.
  dialog()!.querySelector<HTMLElement>('.pemix-modal__header button')!.click()
  await flushPromises()
  await press('Continue')
  await press('Enjoy Orvia')
  expect(reports()).toEqual({ cust: [`GET ${path}`, `GET ${path}`], prov: [`GET ${path}`] }[role] ?? [])
  // The event may come later than the flush, so this waits for it.
  await vi.waitFor(() => expect(welcome.emitted('update:modelValue')).toEqual([[false]]))
})
