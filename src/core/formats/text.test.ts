/*
 * Checks the text helpers, the query parser and the e-mail pattern with exact results.
 */
import { expect, it } from 'vitest'
import { isValidEmail } from './email'
import { parseQueryString } from '@/core/query'
import { decodeHtmlEntities, formatString, slugify, stripTags } from './text'

// Foreign letters are replaced before other characters are removed, or they would be lost. A line
// break isn't a space here, so it vanishes and joins the words.
it.each([
  ['  Știință & artă  ', 'stiinta-arta'],
  ['Ελλάδα', 'ellada'],
  ['Щука', 'shchuka'],
  ['n-id-Failed to send request-warning', 'n-id-failed-to-send-request-warning'],
  ['two\nlines', 'twolines'],
  ['©2024', 'c2024'],
  ['°C', '0c'],
  [12, '12'],
  ['Ärger über Öl', 'arger-uber-ol'],
])('slugify %j gives %s', (text, slug) => {
  expect(slugify(text)).toBe(slug)
})

it('replaces the placeholders of a text in order', () => {
  expect(formatString('%s of %s', 3)).toBe('3 of ')
  // In a plain replacement string, "$&" would insert the matched "%s". The value must appear as it
  // is.
  expect(formatString('costs %s', '$& 5')).toBe('costs $& 5')
  expect(formatString('')).toBe('')
})

it('converts HTML to plain text', () => {
  expect(stripTags('<p>Hi <b>there</b></p>')).toBe('Hi there')
  // An unclosed tag runs to the end of the text, but a tag needs at least one character after "<".
  expect(stripTags('a < b')).toBe('a ')
  expect(stripTags('<>')).toBe('<>')
  expect(decodeHtmlEntities('Q&amp;A&#8217;s')).toBe("Q&A's")
  expect(decodeHtmlEntities('&amp;lt; &AMP;')).toBe('< &AMP;')
})

it('parses a query without decoding it', () => {
  // The last duplicate wins, only the first "=" separates, an empty value counts as true, and a
  // piece without a name is dropped.
  expect(parseQueryString('?a=1&b&c=&d=x=y&a=2&=no&q=%20')).toEqual({
    a: '2',
    b: true,
    c: true,
    d: 'x=y',
    q: '%20',
  })
  expect(parseQueryString('')).toEqual({})
})

// The domain needs a dot, must start with a letter or digit, and its last label must end in a
// letter, so "example1" fails.
it.each([
  ['ana.maria@mail.orvia.example', true],
  ['"ana maria"@orvia.example', true],
  ['ană@orvia.example.', true],
  ['a@b.c', true],
  ['ana..maria@orvia.example', false],
  ['ana@orvia', false],
  ['ana@-orvia.example', false],
  ['ana@orvia.example1', false],
  ['ana😀@orvia.example', false],
  ['ana@orvia.example, b@c.de', false],
  // This long invalid address must be rejected quickly.
  [`ana@${'a.'.repeat(500)}!`, false],
])('%s is an e-mail address: %s', (text, valid) => {
  expect(isValidEmail(text)).toBe(valid)
})
