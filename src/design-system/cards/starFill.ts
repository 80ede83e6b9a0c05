/** How much of a star is filled, from 0 to 1. If only one star is shown, it is full at a rating of 5. */
export function starFill(rating: number, star: number, stars: number): number {
  const fill = stars === 1 ? rating / 5 : rating - star
  return Math.min(Math.max(fill, 0), 1)
}

/** A star as an SVG path in a square of 20 × 20. */
export const starOutline =
  'M10.9 1.9 13 6.2l4.8.7c.9.1 1.2 1.2.6 1.8L15 12.1l.8 4.7c.2.9-.8 1.6-1.6 1.2L10 15.7l-4.2 2.3c-.8.4-1.8-.3-1.6-1.2l.8-4.7-3.4-3.4c-.6-.6-.3-1.7.6-1.8l4.8-.7 2.1-4.3c.4-.8 1.4-.8 1.8 0z'
