/** A product's place in the carousel: in front, at one side of the front product, or undefined if it is hidden. */
export type ProductPlace = 'front' | 'left' | 'right' | undefined

/** Returns a product's place in an endless carousel. `front` is the index of the product that is in front. */
export function productPlace(index: number, front: number, count: number): ProductPlace {
  if (index === front) return 'front'
  // With two products, the one behind is on the left if it is the first product, and on the right if it is the second.
  if (count === 2) return index < front ? 'left' : 'right'
  if (index === (front + 1) % count) return 'right'
  if (index === (front - 1 + count) % count) return 'left'
}
