/*
 * Checks the encoding of path values and queries, and the values that a path refuses.
 */
import { expect, it } from 'vitest'
import { apiPath, apiQuery } from './apiPath'

it('encodes a value so that it stays one segment of the path', () => {
  expect(apiPath`/appointment/${'a/../b?c=d#e'}/download/${7}`).toBe(
    '/appointment/a%2F..%2Fb%3Fc%3Dd%23e/download/7',
  )
})

it.each(['', '.', '..'])('refuses "%s", which would change the path', (value) => {
  // Encoding leaves dots unchanged, so ".." would cancel the segment before it.
  expect(() => apiPath`/appointment/${value}/download`).toThrow()
})

it('builds a query, in which a list repeats its key and unset values are missing', () => {
  // An empty text counts as set, so "sort=" stays.
  expect(apiQuery({ name: 'Ană & co', ids: [1, 2], sort: '', none: null, absent: undefined })).toBe(
    '?name=An%C4%83+%26+co&ids=1&ids=2&sort=',
  )
  expect(apiQuery({ none: null })).toBe('')
})
