/*
 * Runs the navigation guards against made-up routes, with a new store and prepared replies for
 * each test. The cases call routeGuard and afterNavigation directly and compare the result, the
 * page loads, the title or the entries in window.dataLayer. One group instead pushes paths through
 * the real signed-in router, so that routeGuard and enterArea run one after the other. No test
 * calls checkTermsEarly, so a routeGuard call that gets as far as the terms asks for them itself.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { NavigationFailure, RouteLocationNormalized } from 'vue-router'
import { setI18n, setStore, type Translator } from '@/core/sharedInstances'
import { createAppI18n, loadTexts } from '@/i18n'
import { createStore, type AppStore } from '@/store'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { afterNavigation, routeGuard } from './guard'
import { createLoggedInRouter } from './loggedIn'

// After the first paint, the router asks for the user's details, which these tests don't need.
vi.mock('@/core/afterFirstPaint', () => ({ afterFirstPaint: () => {} }))

/**
 * The cast is needed because this is only part of a route; a test that depends on the hash adds
 * it. The paths lie in the clients' area, where routeGuard skips the role check. Without a name it
 * plays the route before the first page.
 */
const at = (name?: string, query = {}) =>
  ({
    name,
    query,
    params: {},
    meta: { pageTitle: 'Title' },
    path: `/customer/${name}`,
    fullPath: `/customer/${name}`,
  }) as RouteLocationNormalized

const toTerms = { name: 'index', query: { newTerms: 'true' } }

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
  setStore(store)
})

// Null and the failed request both let the user through: hasTermsToAccept compares acceptedTerms
// with false strictly and turns an error into false.
it.each([
  ['lets a user with accepted terms through', { acceptedTerms: true }, at('journal'), true],
  ['leads to new terms', { acceptedTerms: false }, at('journal'), toTerms],
  [
    'lets a user with new terms return from a payment',
    { acceptedTerms: false },
    at('bookingWizard', { rediFrom: 'stripe' }),
    true,
  ],
  ['stays on the new terms', { acceptedTerms: false }, at('index', { newTerms: 'true' }), true],
  [
    'leaves the terms once they are accepted',
    { acceptedTerms: true },
    at('index', { newTerms: 'true' }),
    '/',
  ],
  ['lets the user through after an empty reply', null, at('journal'), true],
  ['lets the user through after a failed request', new TypeError('offline'), at('journal'), true],
])('%s', async (_, terms, to, target) => {
  answerRequests({ 'GET /rest/v2/account/newTerms': terms })
  expect(await routeGuard(to)).toEqual(target)
})

// The store's role is spread over the one saved at login. In the last case the store adds nothing,
// so isCorporateAdmin from the login decides.
it.each([
  [
    'sends a client from the specialists’ area to the clients’ home page',
    { isCustomer: true },
    { isCustomer: true },
    ['/customer'],
  ],
  [
    'lets a new specialist into the specialists’ area before the next login',
    { isCustomer: true },
    { isProvider: true },
    [],
  ],
  ['lets an administrator into the specialists’ area', {}, { isAdmin: true }, []],
  [
    'lets a clinic’s administrator in, whose role is only known from the login',
    { isCorporateAdmin: true },
    {},
    [],
  ],
])('%s', async (_, atLogin, roles, leadsTo) => {
  const loads = watchPageLoads()
  answerRequests({ 'GET /rest/v2/account/newTerms': null })
  localStorage.setItem('role', JSON.stringify(atLogin))
  store.commit('userInfo/updateUserRole', roles)
  // The path has to be replaced, since at() would give "/customer/prov-index" and the role would
  // never be checked.
  const mayStay = await routeGuard({ ...at('prov-index'), path: '/provider' })
  // A page load and staying exclude each other: ["/customer"] goes with false, and an empty list
  // with true.
  expect([loads, mayStay]).toEqual([leadsTo, !leadsTo.length])
})

it.each([
  ['the other role’s area with a page load', '/customer', '/provider/messages?from=push', false],
  ['new terms at once, for a specialist, too', '/provider', '/customer?newTerms=true', true],
])('opens %s', async (_, page, target, opensAtOnce) => {
  const loads = watchPageLoads()
  answerRequests({ 'GET /rest/v2/account/newTerms': { acceptedTerms: !opensAtOnce } })
  store.commit('userInfo/updateUserRole', { isProvider: true })
  // Sets the area that the user comes from, which enterArea compares with the target's area.
  window.history.replaceState(null, '', page)
  const router = createLoggedInRouter(useTexts().global as unknown as Translator)
  await router.push(target)
  expect(loads).toEqual(opensAtOnce ? [] : [target])
  // When enterArea returns false, the router stays at its start location, which has no name.
  expect(router.currentRoute.value.name).toBe(opensAtOnce ? 'index' : undefined)
})

it('finds the page of a link whose words aren’t in the language of the router’s paths', async () => {
  const translator = createAppI18n().i18n.global
  setI18n(translator)
  await loadTexts(['en', 'ro'])
  translator.locale.value = 'ro'
  // The name is "index" because a router with English paths has no route for these Romanian words,
  // so they fall through to the home page. That name is what makes routeGuard translate the path.
  const link = { ...at('index', { from: 'mail' }), path: '/customer/teste/lista-teste', hash: '' }
  expect(await routeGuard(link, 'en')).toMatchObject({
    path: '/customer/tests/tests-list',
    query: { from: 'mail' },
  })
})

it('reports every page view except the first, and hides the id of a self-assessment’s result', () => {
  window.dataLayer = []
  const result = { ...at('scaleResult'), path: '/customer/tests/mood/secret', params: { result: 'secret' } }
  afterNavigation(at('index'), at())
  afterNavigation(at('journal'), at('index'))
  afterNavigation(result, at('index'))
  expect(window.dataLayer).toMatchObject([
    { event: 'virtualPageview', pageUrl: '/customer/journal' },
    { event: 'virtualPageview', pageUrl: '/customer/tests/mood' },
  ])
  delete window.dataLayer
})

// A new hash leaves the path as it is, so the title stays, but the view still counts. Any failure
// object, even an empty one, stops both.
it.each([
  ['changes with the page', at('journal'), undefined, 'Title', 1],
  ['stays if only the hash changes', { ...at('index'), hash: '#about-me' }, undefined, 'Elena', 1],
  ['stays if the user stays', at('journal'), {} as NavigationFailure, 'Elena', 0],
])('the page’s title %s', (_, to, failure, title, views) => {
  window.dataLayer = []
  store.commit('pageMeta/updatePageTitle', 'Elena')
  afterNavigation(to, at('index'), failure)
  expect(store.state.pageMeta.pageTitle).toBe(`${title} - Orvia [PEMIX]`)
  expect(window.dataLayer).toHaveLength(views)
  delete window.dataLayer
})
