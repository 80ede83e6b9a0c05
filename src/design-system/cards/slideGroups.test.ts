/*
 * Checks how many cards a slide holds at the bounds between window widths, and how items are
 * divided into slides. A bound still belongs to the narrower class: 420 px gives one small card,
 * 421 px gives two.
 */
import { expect, it } from 'vitest'
import { groupItems, slideCapacity } from './slideGroups'

it.each([
  [420, 'mediumCard', 1],
  [420, 'smallCard', 1],
  [421, 'smallCard', 2],
  [768, 'mediumCard', 2],
  [800, 'mediumCard', 3],
  [1500, 'smallCard', 6],
  [2500, 'mediumCard', 4],
  [400, 'largeCard', 3],
] as const)('in a window of %i px, a slide with the size %s holds %i', (width, size, count) => {
  expect(slideCapacity(width, size)).toBe(count)
})

it('shows one card fewer in a nested carousel, but at least one', () => {
  expect(slideCapacity(800, 'mediumCard', true)).toBe(2)
  expect(slideCapacity(400, 'mediumCard', true)).toBe(1)
})

it('spreads the items over slides in order', () => {
  expect(groupItems([1, 2, 3, 4, 5, 6, 7], 3)).toEqual([[1, 2, 3], [4, 5, 6], [7]])
  // Without items there is still one slide, and it is empty.
  expect(groupItems([], 3)).toEqual([[]])
})
