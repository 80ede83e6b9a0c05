/** How much of a star is filled, 0 to 1. A single star shows the rating on a five-point scale. */
export function starFill(rating: number, star: number, stars: number): number {
  const fill = stars === 1 ? rating / 5 : rating - star
  return Math.min(Math.max(fill, 0), 1)
}
