/*
 * Checks where the website sends visitors who open a signed-in page without a session, and where
 * the login then takes them. `startAt` starts the site at a given address and records page loads
 * instead of following them. The first table looks at the first load. The second goes on to
 * complete the login and looks at the next load in the same list.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { setI18n, setStore } from '@/core/sharedInstances'
import { completeLogin } from '@/features/accounts/login/loginService'
import { createAppI18n } from '@/i18n'
import { createStore } from '@/store'
import { watchPageLoads } from '../../tests/support/core'
import { answerRequests } from '../../tests/support/replies'
import { start } from './start'

vi.mock('@/core/build', async (original) => ({ ...(await original<object>()), isWebsite: true }))
vi.mock('./loggedInApp', () => ({ default: {} }))
vi.mock('./videoSession/videoSessionApp', () => ({ default: {} }))
vi.mock('./services', () => ({ openStore: () => setStore(createStore()) }))

/** Sets how the browser loaded the page: by a link ("navigate"), the Back button or a reload. */
const comeBy = (type: string, name: string) =>
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ type, name }] as never)

// What one case leaves in the storage would otherwise affect where the next one leads.
beforeEach(() => localStorage.clear())

/** Starts the website at a signed-in page. The returned list contains the pages that are loaded instead. */
async function startAt(page: string, { session = false as unknown, visit = 'navigate' } = {}) {
  answerRequests({ 'GET /rest/v2/public/islogged': session })
  const loads = watchPageLoads()
  const { i18n } = createAppI18n()
  setI18n(i18n.global)
  window.history.replaceState(null, '', page)
  comeBy(visit, page)
  await start(i18n)
  return loads
}

// Each row has the page opened, the page expected and, optionally, how the visitor came. A missing
// third value is undefined, so the default "navigate" applies. That is why `/customer/blog` is
// listed twice: a link leads to `/blog`, the Back button to the login.
it.each([
  ['/customer/a/andrei-munteanu?utm_source=mail#services', '/a/andrei-munteanu?utm_source=mail#services'],
  ['/customer/teste/burnout', '/teste/burnout'],
  ['/customer/blog', '/blog'],
  ['/customer/blog', '/login', 'back_forward'],
  ['/customer/a/andrei-munteanu?book=2001-1', '/login'],
  ['/customer/tests/history/stress', '/login'],
  ['/customer/tests/mood/eyJ1c2VySWQiOjF9', '/login'],
  ['/customer/videoconference?idApp=7', '/customer-videoconference?idApp=7'],
])('the website leads a visitor from %s to %s', async (page, place, visit?: string) => {
  const [load] = await startAt(page, { visit })
  // Cuts off the data that the login page receives, so those rows compare the path alone. Other
  // queries, such as `?idApp=7`, have to match.
  expect(load!.replace(/\?deep_link_data=.*/, '')).toBe(place)
})

// "it" stands for the page first opened and "home" for `/customer`. The third value overrides the
// defaults set in the test.
it.each([
  ['back to a list', '/customer/appointments/list?from=mail&text=a%26b', {}, 'it'],
  ['back to a video session', '/customer-videoconference?idApp=7', {}, 'it'],
  ["back to a specialist's page", '/provider/clients', { visit: 'reload' }, 'it'],
  ["to the home page for the user's own role", '/provider/?from=mail', {}, 'home'],
  ['home from a page reached with the Back button', '/customer/journal', { visit: 'back_forward' }, 'home'],
  [
    'home if the login page was reached with the Back button',
    '/customer/journal',
    { loginVisit: 'back_forward' },
    'home',
  ],
  [
    'back to a list if the browser has closed the login page and restored it',
    '/customer/appointments/list',
    { loginVisit: 'back_forward', isRestored: true },
    'it',
  ],
  [
    'back to a booking that began after the Back button had loaded another page',
    '/customer/booking/andrei-munteanu/slot/1',
    { loginVisit: 'back_forward', loaded: '/en/a/andrei-munteanu' },
    'it',
  ],
  ['home from a self-assessment’s result', '/customer/tests/mood/eyJ1c2VySWQiOjF9', {}, 'home'],
  ['home if the session check got no reply', '/customer/journal', { session: new TypeError() }, 'home'],
])('the website’s login leads %s', async (_, page, given, place) => {
  const { session, visit, loginVisit, loaded, isRestored } = {
    session: false,
    visit: 'navigate',
    loginVisit: 'navigate',
    loaded: undefined,
    isRestored: false,
    ...given,
  }
  const loads = await startAt(page, { session, visit })
  const { pathname, searchParams } = new URL(loads[0]!, location.href)
  expect(pathname).toBe('/login')

  // From here on, the browser's record describes the visit to the login page. With `loaded`, it
  // names another page instead, so its "back_forward" says nothing about the login page, and the
  // user still returns to the booking.
  comeBy(loginVisit, loaded ?? loads[0]!)
  if (isRestored) vi.stubGlobal('navigation', { activation: { from: null } })
  // The login gets the query of the address that was really loaded, so the way back is tested from
  // end to end.
  await completeLogin({
    reply: { SSOcookie: 'token', role: {} },
    routeQuery: Object.fromEntries(searchParams),
  })
  // The whole address has to survive. In `text=a%26b`, for example, the encoded `&` must not turn
  // into a separator.
  expect(loads[1]).toBe(place === 'it' ? page : '/customer')
})
