/** In front, beside the front product, or nowhere to be seen. */
export type ProductPlace = 'front' | 'left' | 'right' | undefined

/** Three or more products stand in a ring; of two, the first is always at the left. */
export function productPlace(index: number, front: number, count: number): ProductPlace {
  if (index === front) return 'front'
  if (count === 2) return index < front ? 'left' : 'right'
  if (index === (front + 1) % count) return 'right'
  if (index === (front - 1 + count) % count) return 'left'
}
