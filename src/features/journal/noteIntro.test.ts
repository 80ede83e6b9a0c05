// @vitest-environment jsdom
import { expect, it } from 'vitest'
import { noteIntro } from './noteIntro'

/**
 * Builds texts of an exact length, to test just at and above the limit of 100.
 */
const letters = (count: number) => 'a'.repeat(count)

// The bold text has 95 letters, but its markup has 102 characters, so `hasMore` is true although
// no letter is cut. In the long second line, 60 letters leave room for 40. The emoji counts as one
// character and isn't split.
it.each([
  ['no text', undefined, [], false],
  ['100 letters', letters(100), [letters(100)], false],
  ['101 letters', letters(101), [letters(100)], true],
  ['a short text in long markup', `<b>${letters(95)}</b>`, [letters(95)], true],
  ['two paragraphs', '<p>Tea &amp; cake</p><p>Rain</p>', ['Tea & cake', 'Rain'], false],
  ['the markup of a line break', 'First line<div>second<br></div>', ['First line', 'second'], false],
  ['a list', 'Buy<ul><li>tea</li><li><b>ca</b>ke</li></ul>', ['Buy', 'tea', 'cake'], false],
  ['a long second line', `<p>${letters(60)}</p><p>${letters(60)}</p>`, [letters(60), letters(40)], true],
  ['an emoji as the last character', `${letters(99)}🙂!`, [`${letters(99)}🙂`], true],
])('the intro of a note shows %s as plain text of up to 100 characters', (_, markup, lines, hasMore) =>
  expect(noteIntro(markup)).toEqual({ lines, hasMore }),
)
