/**
 * The entries of the slider move up through five visible places. This function returns an entry's distance from the
 * centre in pixels, and its opacity. `state` is the entry's place, from 1 at the bottom to 5 at the top. With any other
 * `state`, the entry is invisible. `heights` are the heights of all entries.
 */
export function placeOf(
  entry: number,
  state: number,
  heights: number[],
): { offset: number; opacity: number } {
  const height = (index: number) => heights.at(index % heights.length) ?? 0
  const distanceToNext = (index: number) => (height(index) + height(index + 1)) / 2

  if (state < 2)
    return { offset: distanceToNext(entry) + distanceToNext(entry + 1), opacity: state ? 0.48 : 0 }
  if (state === 2) return { offset: distanceToNext(entry), opacity: 0.48 }
  if (state === 3) return { offset: 0, opacity: 1 }
  if (state === 4) return { offset: -distanceToNext(entry - 1), opacity: 0.48 }
  return { offset: -distanceToNext(entry - 1) - distanceToNext(entry - 2), opacity: state === 5 ? 0.48 : 0 }
}
