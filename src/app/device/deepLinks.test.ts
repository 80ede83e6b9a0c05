/*
 * Follows links in five states of the session and checks where each one ends: on a screen of the
 * app, in a page load or in the in-app browser. Each case gets a store that answers from
 * `sessions`, a memory router with that session's routes, and a list for each kind of end. The
 * lists are joined in a fixed order (browser, page, screen), which says nothing about the order in
 * time.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import type { CampaignTracker } from '@/core/analytics/pemixAnalytics'
import { setI18n, setStore, type SharedStore } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { watchPageLoads } from '../../../tests/support/core'
import { followLink } from './deepLinks'

const component = { template: '' }
/**
 * The catch-all routes match any path below them, but don't count as screens. Signed out,
 * `/en/help-store/all` matches nothing else, and the table expects a page load for it instead of a
 * screen.
 */
const routes = {
  signedOut: [
    { path: '/:_(.*)*', component },
    { path: '/:lang(\\w{2})', component, children: [{ path: 'reset', component }] },
  ],
  signedIn: [
    {
      path: '/customer',
      children: [
        { path: ':_(.*)*', component },
        { path: 'help-store/:company/:categorySlug?', component },
        // The user has changed the language since the app started, so the paths still have Romanian words.
        { path: 'teste/:slug', component },
      ],
    },
    { path: '/provider/:_(.*)*', component },
  ],
}

/** What the back end says about the session (undefined while offline), and what the app has remembered about it. */
const sessions = {
  signedIn: { isLoggedIn: true, remembered: true, routes: routes.signedIn },
  signedOut: { isLoggedIn: false, remembered: false, routes: routes.signedOut },
  ended: { isLoggedIn: false, remembered: true, routes: routes.signedIn },
  loggedOutOffline: { isLoggedIn: true, remembered: false, routes: routes.signedOut },
  offline: { isLoggedIn: undefined, remembered: true, routes: routes.signedIn },
}

/**
 * Splits an address into the fields of the plugin's event. `/customer/blog?s=a+b&tag=1&tag=2#end`
 * gives the path `/customer/blog` and the query `s=a+b&tag=1&tag=2`, while the fragment remains
 * only in `url`.
 */
const linkTo = (address: string) => {
  const [path = '', queryString = ''] = address.replace(/#.*/, '').split('?')
  return { url: `https://my.orvia.example${address}`, host: 'my.orvia.example', path, queryString }
}
/**
 * The comparison is between JSON texts, so the order of the keys matters. `followLink` spreads the
 * given event first and then overwrites fields in place, which keeps the order used in `linkTo`.
 */
const waitingFor = (address: string) =>
  `page /?deep_link_data=${encodeURIComponent(JSON.stringify(linkTo(address)))}`

// While signed out, a link's language is compared with this locale. That is why `/en/reset` goes
// through the router and `/fr/reset` takes a page load.
beforeEach(() => setI18n(createAppI18n().i18n.global))

// URL parsers drop tab characters, so `explicit\tAuth` would be read as `explicitAuth`. The row
// with this name expects the parameter to be gone and `a=1` to remain.
it.each([
  ['signedIn', '/customer/appointments?a=b%20c', 'screen /customer/appointments?a=b%20c'],
  ['signedIn', '/customer/blog?s=a+b&tag=1&tag=2#end', 'screen /customer/blog?s=a+b&tag=1&tag=2#end'],
  ['signedIn', '/provider/videoconference?idApp=7', 'page /provider-videoconference?idApp=7'],
  ['signedIn', '/en/help-store', 'screen /customer/help-store/pemix'],
  ['signedIn', '/en/help-store/category/sleep?a=1', 'screen /customer/help-store/pemix/sleep?a=1'],
  ['signedIn', '/en/tests/burnout', 'screen /customer/tests/burnout'],
  ['signedIn', '/en/about-us?a=1', 'browser'],
  ['signedIn', '/en', 'screen /customer'],
  ['signedIn', '/en/signup?ref=7', 'screen /customer/signup?ref=7'],
  ['signedIn', '/customer/journal?explicit\tAuth=x&a=1', 'screen /customer/journal?a=1'],
  ['signedIn', '/a/some-specialist', 'browser'],
  ['signedIn', '/rest/activateAccount/7', 'browser, screen /customer'],
  ['signedOut', '/en/reset?token=ab%2Fc%3D&x=y=', 'screen /en/reset?token=ab/c=&x=y='],
  ['signedOut', '/fr/reset?token=ab%2Fc%3D', 'page /fr/reset?token=ab%2Fc%3D'],
  ['signedOut', '/customer/appointments?a=b', waitingFor('/customer/appointments?a=b')],
  ['signedOut', '/en/help-store/all', waitingFor('/en/help-store/all')],
  ['signedOut', '/rest/activateAccount/7', 'browser'],
  ['signedOut', '/a/some-specialist', 'browser'],
  ['ended', '/customer/appointments?a=b', waitingFor('/customer/appointments?a=b')],
  ['loggedOutOffline', '/customer/appointments?a=b', waitingFor('/customer/appointments?a=b')],
  ['offline', '/customer/appointments?a=b', 'screen /customer/appointments?a=b'],
] as const)('%s, the link %s leads to %s', async (session, address, expected) => {
  const { isLoggedIn, remembered, routes } = sessions[session]
  // With `force`, this answers for the back end, otherwise from memory. In `loggedOutOffline` the
  // back end would still say true, so that row fails if a remembered false is checked again. In
  // `offline` the forced call throws, and the remembered session has to count.
  const dispatch = async (_: string, force?: boolean) => {
    if (force && isLoggedIn === undefined) throw new TypeError('offline')
    return force ? isLoggedIn : remembered
  }
  setStore({ dispatch } as unknown as SharedStore)
  const pages = watchPageLoads()
  const open = vi.fn(() => ({ addEventListener: vi.fn() }))
  vi.stubGlobal('cordova', { InAppBrowser: { open } })
  const saveUtmData = vi.fn()
  const router = createRouter({ history: createMemoryHistory(), routes })
  const screens: string[] = []
  // Records the address as the router writes it, with less encoding than in the link: `ab%2Fc%3D`
  // becomes `ab/c=`. A page load keeps the encoded text.
  router.afterEach(({ fullPath }) => void screens.push(fullPath))

  await followLink(linkTo(address), router, { saveUtmData } as unknown as CampaignTracker)
  // `followLink` doesn't wait for the router's navigation, so a screen may be reached only after
  // its promise has resolved.
  await vi.waitFor(() => expect(open.mock.calls.length + pages.length + screens.length).toBeGreaterThan(0))
  // One more turn of the event loop lets a second end arrive. The activation link needs it, as it
  // opens the browser first and then a screen, and an unwanted extra end would show up here too.
  await new Promise((settled) => setTimeout(settled))

  const ends = [
    ...open.mock.calls.map(() => 'browser'),
    ...pages.map((page) => `page ${page}`),
    ...screens.map((screen) => `screen ${screen}`),
  ]
  expect(ends.join(', ')).toBe(expected)
})
