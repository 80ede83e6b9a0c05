import { beforeEach, expect, it } from 'vitest'
import type { RouteLocationNormalized } from 'vue-router'
import { setStore } from '@/core/sharedInstances'
import { createStore } from '@/store'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { routeGuard } from './guard'

const at = (name?: string, query = {}) =>
  ({
    ...{ name, query, params: {} },
    ...{ meta: { pageTitle: 'Title' }, path: `/customer/${name}` },
  }) as RouteLocationNormalized

const toTerms = { name: 'index', query: { newTerms: 'true' } }

beforeEach(() => {
  useTexts()
  setStore(createStore())
})

it.each([
  ['accepted terms', { acceptedTerms: true }, at('journal'), true],
  ['new terms', { acceptedTerms: false }, at('journal'), toTerms],
  ['new terms, already shown', { acceptedTerms: false }, at('index', { newTerms: 'true' }), true],
  ['accepted terms, still shown', { acceptedTerms: true }, at('index', { newTerms: 'true' }), '/'],
  ['no answer', null, at('journal'), true],
  ['a failed question', new TypeError('offline'), at('journal'), true],
])('with %s the way leads where it should', async (_, terms, to, target) => {
  answerRequests({ 'GET /rest/v2/account/newTerms': terms })
  expect(await routeGuard(to, at())).toEqual(target)
})

it('counts every page but the first, and gives nobody the way to a health result', async () => {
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
