/*
 * Checks the places of all products in carousels of one to four.
 */
import { expect, it } from 'vitest'
import { productPlace } from './productPlaces'

// With product 3 of four in front, 0 is on the right, 2 on the left, and 1 is hidden.
it.each([
  [0, ['front']],
  [0, ['front', 'right']],
  [1, ['left', 'front']],
  [0, ['front', 'right', 'left']],
  [2, ['right', 'left', 'front']],
  [3, ['right', undefined, 'left', 'front']],
])('if product %i is at the front of the carousel, the products have the places %j', (front, places) => {
  expect(places.map((_, index) => productPlace(index, front, places.length))).toEqual(places)
})
