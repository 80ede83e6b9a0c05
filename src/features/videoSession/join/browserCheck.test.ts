/*
 * Checks how a list entry of the form name/prefix matches a browser: the name ignores case, and
 * the version is compared as text, so "10" also matches 100.1.
 */
import { expect, it } from 'vitest'
import { isListed } from './browserCheck'

it.each([
  ['Chrome/10', { name: 'chrome', version: '10.3' }, true],
  ['Chrome/10', { name: 'chrome', version: '100.1' }, true],
  ['Chrome/10', { name: 'chrome', version: '110.1' }, false],
  ['Chrome', { name: 'chrome', version: '120' }, true],
  ['Firefox', { name: 'chrome', version: '120' }, false],
  ['Chrome', {}, false],
])('the entry "%s" in the list of unsupported browsers matches %o: %s', (entry, browser, expected) => {
  expect(isListed(['Opera', entry], browser)).toBe(expected)
})
