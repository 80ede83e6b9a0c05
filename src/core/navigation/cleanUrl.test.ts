/*
 * Checks that the `explicitAuth` token disappears from a query however its name is written, and
 * that an address without one comes back as the identical string. Split links go through
 * `cleanLink` and whole addresses through `cleanUrl`; the last test runs the functions that open
 * pages, so it fails if one of them skips the cleaning.
 */
import { expect, it, vi } from 'vitest'
import { watchPageLoads } from '../../../tests/support/core'
import { loadPage, openWindow, replacePage } from './navigation'
import { cleanUrl, cleanLink, cleanPath } from './cleanUrl'

// The URL parser drops tabs and line breaks, so "explicit\tAuth" still becomes the token's name.
// In "/customer/..//other.example" the dots resolve to "//other.example", which would name another
// host if the leading slashes weren't reduced to one.
it.each([
  ['in the query', '/customer', 'a=%2F=&explicitAuth=x&b', '/customer', 'a=%2F=&b'],
  ['in the path', '/customer/journal?explicitAuth=x', '', '/customer/journal', ''],
  ['in the path, before a query', '/customer?explicitAuth=x&a', 'b', '/customer', 'a?b'],
  ['with a tab in its name', '/customer', 'explicit\tAuth=x', '/customer', ''],
  ['with line breaks in its name', '/customer?ex\rplicit\nAuth=x', '', '/customer', ''],
  ['with an encoded name', '/customer', '%65xplicit%41uth=x', '/customer', ''],
  ['behind more question marks', '/customer', '?explicitAuth=x&%3F%3FexplicitAuth=y', '/customer', ''],
  ['more than once', '/customer', 'explicitAuth=x&a&explicitAuth=y', '/customer', 'a'],
  ['behind a hash', '/customer#', 'explicitAuth=x', '/customer', ''],
  ['behind backslashes', '\\\\other.example\\a?explicitAuth=x', '', '/other.example/a', ''],
  ['on another host', '//other.example/a', 'explicitAuth=x', '/other.example/a', ''],
  ['on a host behind dots', '/customer/..//other.example', 'explicitAuth=x', '/other.example', ''],
  ['on a host behind a name', '@other.example', 'explicitAuth=x', '/@other.example', ''],
])('cleans a link that has a session token %s', (_, path, queryString, cleanedPath, cleanedQuery) => {
  expect(cleanLink({ path, queryString })).toEqual({ path: cleanedPath, queryString: cleanedQuery })
})

it.each([
  'mailto:maya@example.com?subject=Hello',
  '../blog?a=%20b+c&&d#e',
  // A token after the "#" has no effect, and a link inside a link is cleaned when it is opened itself.
  '/customer#?explicitAuth=x',
  '/?deep_link_data=%7B%22path%22%3A%22%2F%3FexplicitAuth%3Dx%22%7D',
  'https://[',
])('does not change %s', (address) => {
  expect(cleanUrl(address)).toBe(address)
})

it('removes the session token before a page, a window or a route is opened', () => {
  const loads = watchPageLoads()
  // The comma expression records the address and then returns null, so all three functions write
  // to one list.
  vi.spyOn(window, 'open').mockImplementation((address) => (loads.push(String(address)), null))
  const address = '/customer?a=1&explicit\tAuth=x#b'
  for (const open of [loadPage, replacePage, openWindow]) open(address)
  expect(loads).toEqual(Array(3).fill(`${window.location.origin}/customer?a=1#b`))
  expect(cleanPath(address)).toBe('/customer?a=1#b')
})
