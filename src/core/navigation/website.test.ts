/*
 * Checks the navigation in the website's build: links between its sites, new windows, a change of
 * the language, and the way out of an ended session. Page loads and new windows go into the one
 * list `loads` instead of happening, so the test page stays open and the tests can compare what
 * would have been opened, in order. Most cases first set the window's URL, because the code under
 * test decides by the current page.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { createApp } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { setI18nLanguage } from '@/i18n'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { keepSession } from '@/core/personalData'
import { addLeaveGuard, hasUnsavedChanges } from './leaving'
import { leaveForSignIn, startSessionWatch } from './sessionEnd'
import { pemixRoute, type NavigationRequest } from './pemixRoute'

// Vitest runs this before the imports, so modules that read the build's constants while they load
// get the website's values, too. For example, `signInPage` becomes "/login" instead of "/".
vi.mock('@/core/build', async (original) => ({
  ...(await original<object>()),
  buildKind: 'website',
  isWebsite: true,
  isMobileApp: false,
}))

let loads: string[]
beforeEach(() => {
  loads = watchPageLoads()
  vi.spyOn(window, 'open').mockImplementation((address) => {
    loads.push(`a new window with ${address}`)
    return null
  })
})

/** Opens a target from the given page. Returns the new route, or the page or window that is loaded instead. */
async function follow(page: string, request: NavigationRequest): Promise<string> {
  // The host matters here as well as the path, and `replaceState` can't change the host.
  window.location.href = `http://${page}`
  const component = { render: () => null }
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/:path(.*)*', component }],
  })
  const app = createApp(component).use(router).use(pemixRoute)
  const push = vi.spyOn(router, 'push')
  app.config.globalProperties.$pemixRoute(request)
  // Only a target on the current site causes a push. For any other target there is nothing to wait
  // for, and `loads` already has its entry.
  await push.mock.results.at(-1)?.value
  return loads[0] ?? `the route ${router.currentRoute.value.path}`
}

// A page in a signed-in area or on a partner's host counts as "company", other pages as "website".
// The router is used only if this equals `location`. That is why "/en/contact" is a route when
// opened from "pemix.localhost/en", but a page load from "/customer". "app" equals neither, so it
// always loads a page.
it.each([
  ['pemix.localhost/en', { location: 'website', toPath: '/en/contact' }, 'the route /en/contact'],
  ['pemix.localhost/customer', { location: 'website', toPath: '/en/contact' }, '/en/contact'],
  ['norvela.localhost/en', { location: 'website', toPath: 'en/contact' }, '/en/contact'],
  ['norvela.localhost/en', { location: 'company', toPath: '/en/help' }, 'the route /en/help'],
  ['pemix.localhost/en', { location: 'company', toPath: '/en/help' }, '/en/help'],
  ['pemix.localhost/en', { location: 'app', fullPath: '/customer' }, '/customer'],
  [
    'pemix.localhost/en',
    { location: 'company', toPath: '/en/help', newPage: true },
    'a new window with /en/help',
  ],
] as const)('on %s, %j leads to %s', async (page, request, way) => {
  useTexts()
  expect(await follow(page, request)).toBe(way)
})

it('`openBrowserWindow` reports a new tab as closed at once, so that the app never waits for it', () => {
  const goOn = vi.fn()
  // The listener is added after the window has opened and must still be called before the next
  // line runs.
  openBrowserWindow('/help').addEventListener('exit', goOn)
  expect([loads, goOn.mock.calls.length]).toEqual([['a new window with /help'], 1])
})

// Where a page is loaded, the current locale stays "en", since the new page's path carries the new
// language. The locale changes in place only for the last page, whose path has no language. A blog
// article without a target path leads to the blog's start page.
it.each([
  // page, target path, noRedirect, what is loaded, the language afterwards
  ['/en/about-us?from=mail', '/despre-noi', false, ['/ro/despre-noi?from=mail'], 'en'],
  // The back end's paths have no leading slash.
  ['/en/help-store/sleep', 'help-store/somn', false, ['/ro/help-store/somn'], 'en'],
  ['/en/contact', undefined, false, ['/ro/contact'], 'en'],
  ['/en/blog/mind/why-we-dream', undefined, false, ['/ro/blog'], 'en'],
  ['/en/contact', undefined, true, [], 'en'],
  ['/customer/profile-settings', undefined, false, [], 'ro'],
])(
  'switching the language of %s to Romanian, with `targetPath` %s and `noRedirect` %s, loads the pages %j',
  (page, path, silent, loaded, locale) => {
    const i18n = useTexts()
    window.history.replaceState(null, '', page)
    setI18nLanguage('ro', silent, path)
    expect(loads).toEqual(loaded)
    expect(i18n.global.locale.value).toBe(locale)
  },
)

/**
 * The text is compared as a whole, so `path` must come before `queryString`, as in
 * `backAfterLogin`.
 */
const wayBack = (path: string) =>
  `/login?deep_link_data=${encodeURIComponent(JSON.stringify({ path, queryString: '' }))}`

// In the background, a public page is opened again with its query, unless its URL holds a secret.
// After a tap, the sign-in page opens in any case. The way back is added only for a booking, and
// only where the sign-in page opens: the public booking page has it after a tap, the one in the
// clients' area also in the background.
it.each([
  ['/en/blog?page=2', 'in the background', '/en/blog?page=2'],
  ['/en/tests/mood/eyJ1c2VySWQiOjF9', 'in the background', '/login'],
  ['/customer/journal', 'in the background', '/login'],
  ['/en/login?deep_link_data=hers', 'in the background', '/login'],
  ['/en/blog', 'after a tap', '/login'],
  ['/en/booking/andrei/slot/1', 'in the background', '/en/booking/andrei/slot/1'],
  ['/en/booking/andrei/slot/1', 'after a tap', wayBack('/en/booking/andrei/slot/1')],
  ['/customer/booking/andrei/slot/1', 'in the background', wayBack('/customer/booking/andrei/slot/1')],
])('if %s notices %s that the session has ended, it opens %s', (page, moment, place) => {
  window.history.replaceState(null, '', page)
  leaveForSignIn('/login', moment === 'in the background')
  expect(loads).toEqual([place])
})

it('leaves the page after a log-out in another tab, at the latest when the user returns to it', () => {
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'))
  const hearOfChange = () => window.dispatchEvent(new Event('storage'))
  window.history.replaceState(null, '', '/customer/booking/andrei/slot/1')
  keepSession('hers')
  sessionStorage.setItem('drafts', 'Hello')
  // This guard has changes as soon as the drafts are removed, and it never lets the user go. The
  // page can therefore be left only if the changes are discarded after the personal data is
  // forgotten.
  onTestFinished(
    addLeaveGuard({ hasChanges: () => !sessionStorage.getItem('drafts'), mayLeave: async () => false }),
  )
  startSessionWatch()
  comeBack()
  hearOfChange()
  expect(loads).toEqual([])
  // Removes the session token, as a log-out in another tab would. Until now, both events had no
  // effect.
  localStorage.clear()
  comeBack()
  expect(loads).toEqual(['/login'])
  expect(hasUnsavedChanges()).toBe(false)
  // The recorded load leaves the page open, so this event adds a second "/login" to the list.
  hearOfChange()
  // The next user may be somebody else, so the login doesn't lead back to the booking.
  leaveForSignIn('/login', true)
  expect(loads).toEqual(['/login', '/login', '/login'])
})
