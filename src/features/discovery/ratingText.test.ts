/*
 * Checks how ratings are rounded, and that a missing or zero rating reads as empty.
 */
import { expect, it } from 'vitest'
import { ratingText } from './ratingText'

it.each([
  [undefined, ''],
  [0, ''],
  [4.5, '4.5'],
  [4.35, '4.4'],
  [4.75, '4.8'],
  [5, '5.0'],
  [4.567, '4.57'],
])('a rating of %s reads "%s"', (rating, text) => {
  expect(ratingText(rating)).toBe(text)
})
