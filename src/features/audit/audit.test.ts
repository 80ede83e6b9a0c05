/*
 * Checks that `=:=` becomes a space only before a closing date and time, and that null gives an
 * empty text.
 */
import { expect, it } from 'vitest'
import { readComment } from './histories'

it.each([
  ['Moved to=:=03-02-2026 14:30', 'Moved to 03-02-2026 14:30'],
  ['Moved to=:=some day', 'Moved to=:=some day'],
  ['a=:=03-02-2026 14:30=:=b', 'a=:=03-02-2026 14:30=:=b'],
  [null, ''],
])('the comment %j is shown as %j', (comment, shown) => expect(readComment(comment)).toBe(shown))
