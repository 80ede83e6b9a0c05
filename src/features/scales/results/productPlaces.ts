/** A product's place in the carousel: in front, at one side of the front product, or undefined if it is hidden. */
export type ProductPlace = 'front' | 'left' | 'right' | undefined

/**
 * Returns a product's place in the carousel. With three or more products, the first one follows the last. With only
 * two, the first one is always to the left of the second.
 */
export function productPlace(index: number, front: number, count: number): ProductPlace {
  if (index === front) return 'front'
  if (count === 2) return index < front ? 'left' : 'right'
  if (index === (front + 1) % count) return 'right'
  if (index === (front - 1 + count) % count) return 'left'
}
