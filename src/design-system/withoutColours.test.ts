/*
 * Checks that only colours are lost, while leading white space and other styles survive. The
 * browser rewrites a changed style, hence the added semicolon.
 */
import { expect, test } from 'vitest'
import { withoutColours } from './withoutColours'

test.each([
  [' two <b>words</b>', ' two <b>words</b>'],
  [
    '<p style="color: #eee; background: #111; -webkit-text-fill-color: #eee; margin: 1px">dark</p>',
    '<p style="margin: 1px;">dark</p>',
  ],
  ['<font color="white">old</font>', '<font>old</font>'],
])('pasted text keeps everything but its colours: %s', (html, kept) => {
  expect(withoutColours(html)).toBe(kept)
})
