/*
 * Checks how the specialist search joins pages into one list, including replies that arrive out of
 * order or too late. The helpers dispatch a search and read back the names found, so each test
 * compares short lists of names.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { createStore, type AppStore } from '..'

let store: AppStore
const pageOf = (...names: string[]) => ({ content: names.map((name) => ({ name })), totalPages: 9 })
const found = () => store.getters['helpStoreSearch/getSpecialistsResponse']?.content.map(({ name }) => name)
/**
 * Page 0 starts a new search unless `reset` says otherwise; later pages are added to the list.
 */
const search = (page: number, domain: string, reset = page === 0) =>
  store.dispatch('helpStoreSearch/getSpecialists', { params: { page, domain, rating: null }, reset })

beforeEach(() => {
  useTexts()
  store = createStore()
})

it('adds further pages, and starts over with a new search', async () => {
  const replies = [pageOf('A'), pageOf('B'), pageOf('C')]
  const asked = answerRequests({ 'GET /api/helpstore/v1/specialists': () => replies.shift() })
  await search(0, 'PSY')
  await search(1, 'PSY')
  expect(found()).toEqual(['A', 'B'])
  await search(0, 'LAW')
  expect(found()).toEqual(['C'])
  // The `rating` filter is null and is therefore missing from the address.
  expect(asked[2]?.request).toBe('GET /api/helpstore/v1/specialists?page=0&domain=LAW')
})

it('keeps the pages of the last search in order, even if they arrive in another order', async () => {
  const [old, first, second] = [laterReply(), laterReply(), laterReply()]
  const replies = [old, first, second]
  answerRequests({ '*': () => replies.shift()?.reply() })
  // All three searches start before any reply arrives. The second one resets the list, which makes
  // the first one outdated.
  const searches = [search(0, 'PSY'), search(0, 'LAW'), search(1, 'LAW')]
  // Page 1 of the new search arrives first and has to wait for its page 0, or 'Law 2' would come
  // before 'Law 1'.
  second.arrive(pageOf('Law 2'))
  old.arrive(pageOf('Psy 1'))
  first.arrive(pageOf('Law 1'))
  await Promise.all(searches)
  expect(found()).toEqual(['Law 1', 'Law 2'])
})

it('stays empty when the reply arrives after the page was left', async () => {
  const late = laterReply()
  answerRequests({ '*': late.reply })
  const searching = search(0, 'PSY')
  // Storing null also clears the pending pages, so the late reply is dropped.
  store.commit('helpStoreSearch/updateSpecialists', null)
  late.arrive(pageOf('A'))
  await searching
  expect(found()).toBeUndefined()
})
