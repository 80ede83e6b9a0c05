/** A product's place: in front, at one side of the front product, or undefined if it is hidden. */
export type ProductPlace = 'front' | 'left' | 'right' | undefined

/**
 * Returns where a product is shown. Three or more products form a ring, so the first one follows the last. Two products
 * keep their order.
 */
export function productPlace(index: number, front: number, count: number): ProductPlace {
  if (index === front) return 'front'
  if (count === 2) return index < front ? 'left' : 'right'
  if (index === (front + 1) % count) return 'right'
  if (index === (front - 1 + count) % count) return 'left'
}
