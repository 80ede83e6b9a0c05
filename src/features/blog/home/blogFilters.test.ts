/*
 * Checks that a query becomes filters, that these become a request for articles, and that writing
 * them back to a query loses nothing.
 */
import { expect, it } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { listOf, readFilters, toQuery } from './blogFilters'

const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/', component: {} }] })

// The router decodes `caf%25C3%25A9` to `caf%C3%A9`, and `readFilters` decodes that to `café`.
// `100%25` arrives as `100%`, which is no valid encoding and must stay unchanged.
it.each([
  ['', {}, true],
  [
    '?specialization=a&specialization=b&sortOptions=asc&author=12',
    { categories: 'a,b', sortOrder: 'asc', author: 12 },
    false,
  ],
  ['?author=12', { author: 12 }, true],
  ['?s=caf%25C3%25A9', { searchValue: 'café' }, false],
  ['?s=100%25', { searchValue: '100%' }, false],
  ['?sortOptions=sideways&author=me&s=', {}, true],
  ['?s=..', {}, true],
])('turns the query "%s" into filters, and into a request for articles', (query, filter, isFeatured) => {
  const filters = readFilters(router.resolve(`/${query}`).query)
  expect(listOf(filters)).toEqual({ filter: { sortOrder: 'desc', ...filter }, pageSize: 6, isFeatured })
  expect(readFilters(router.resolve({ path: '/', query: toQuery(filters) }).query)).toEqual(filters)
})
