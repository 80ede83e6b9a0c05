/*
 * Runs the store against prepared replies and checks two rules of the module: the list of
 * languages is ordered and falls back to an empty one without rejecting, and removing one request
 * leaves the others alone. Each test gets a new store, so nothing carries over between them.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

it('puts the user’s language first in the list of languages, and empties the list if it fails to load', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  answerRequests({ '*': [{ code: 'EN' }, { code: 'FR' }, { code: 'RO' }] })
  await store.dispatch('proactiveSearch/getLanguages', 'ro')
  expect(store.state.proactiveSearch.languages.map(({ code }) => code)).toEqual(['RO', 'EN', 'FR'])

  answerRequests({ '*': new Error('offline') })
  await expect(store.dispatch('proactiveSearch/getLanguages', 'ro')).resolves.toBeUndefined()
  expect(store.state.proactiveSearch.languages).toEqual([])
  expect(log).toHaveBeenCalled()
})

it('removes only the answered request', () => {
  store.commit('proactiveSearch/updateProNotifications', [{ proSearchID: 1 }, { proSearchID: 2 }])
  // No request has the ID 3, so this removal must change nothing; the next one then leaves only 2.
  store.commit('proactiveSearch/removeNotification', 3)
  store.commit('proactiveSearch/removeNotification', 1)
  expect(store.state.proactiveSearch.proNotifications).toEqual([{ proSearchID: 2 }])
})
