import { expect, it } from 'vitest'
import { productPlace } from './productPlaces'

it.each([
  [0, ['front']],
  [0, ['front', 'right']],
  [1, ['left', 'front']],
  [0, ['front', 'right', 'left']],
  [2, ['right', 'left', 'front']],
  [3, ['right', undefined, 'left', 'front']],
])('with product %i in front, the places are %j', (front, places) => {
  expect(places.map((_, index) => productPlace(index, front, places.length))).toEqual(places)
})
