import { beforeEach, expect, it } from 'vitest'
import type { RouteLocationNormalized } from 'vue-router'
import { setI18n, setStore } from '@/core/sharedInstances'
import { createAppI18n, loadTexts } from '@/i18n'
import { createStore, type AppStore } from '@/store'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { routeGuard } from './guard'

const at = (name?: string, query = {}) =>
  ({
    name,
    query,
    params: {},
    meta: { pageTitle: 'Title' },
    path: `/customer/${name}`,
  }) as RouteLocationNormalized

const toTerms = { name: 'index', query: { newTerms: 'true' } }

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
  setStore(store)
})

it.each([
  ['accepted terms', { acceptedTerms: true }, at('journal'), true],
  ['new terms', { acceptedTerms: false }, at('journal'), toTerms],
  [
    'new terms, back from a payment',
    { acceptedTerms: false },
    at('bookingWizard', { rediFrom: 'stripe' }),
    true,
  ],
  ['new terms, already shown', { acceptedTerms: false }, at('index', { newTerms: 'true' }), true],
  ['accepted terms, still shown', { acceptedTerms: true }, at('index', { newTerms: 'true' }), '/'],
  ['an empty reply', null, at('journal'), true],
  ['a failed request', new TypeError('offline'), at('journal'), true],
])('with %s, the guard lets the user through or redirects', async (_, terms, to, target) => {
  answerRequests({ 'GET /rest/v2/account/newTerms': terms })
  expect(await routeGuard(to, at())).toEqual(target)
})

it.each([
  ['a client', { isCustomer: true }, { isCustomer: true }, ['/customer']],
  ['a client who has become a specialist elsewhere', { isCustomer: true }, { isProvider: true }, []],
  ['an administrator', {}, { isAdmin: true }, []],
  ['the administrator of a clinic, whose role only the login tells', { isCorporateAdmin: true }, {}, []],
])(
  "lets %s into the specialists' area, or leads to the clients' home",
  async (_, atLogin, roles, leadsTo) => {
    const loads = watchPageLoads()
    answerRequests({ 'GET /rest/v2/account/newTerms': null })
    localStorage.setItem('role', JSON.stringify(atLogin))
    store.commit('userInfo/updateUserRole', roles)
    const mayStay = await routeGuard({ ...at('prov-index'), path: '/provider' }, at())
    expect([loads, mayStay]).toEqual([leadsTo, !leadsTo.length])
  },
)

it('finds the page of a link that has another language’s words in its path', async () => {
  setI18n(createAppI18n().i18n.global)
  await loadTexts(['en', 'ro'])
  const link = { ...at('index', { from: 'mail' }), path: '/customer/teste/lista-teste', hash: '' }
  expect(await routeGuard(link, at())).toMatchObject({
    path: '/customer/tests/tests-list',
    query: { from: 'mail' },
  })
})

it('reports every page view but the first, without the address of a health result', async () => {
  window.dataLayer = []
  answerRequests({ 'GET /rest/v2/account/newTerms': { acceptedTerms: true } })
  await routeGuard(at('index'), at())
  await routeGuard(at('journal'), at('index'))
  const result = { ...at('scaleResult'), path: '/customer/tests/mood/secret', params: { result: 'secret' } }
  await routeGuard(result, at('index'))
  expect(window.dataLayer).toMatchObject([
    { event: 'virtualPageview', pageUrl: '/customer/journal' },
    { event: 'virtualPageview', pageUrl: '/customer/tests/mood' },
  ])
  delete window.dataLayer
})
