/**
 * Where an entry of the rotating list stands, in pixels from the centre, and how much of it shows. `heights` are those
 * of all entries; `state` is where the entry is on its way from the bottom (0) over the centre (3) to the top.
 */
export function placeOf(
  entry: number,
  state: number,
  heights: number[],
): { offset: number; opacity: number } {
  const height = (index: number) => heights.at(index % heights.length) ?? 0
  /** Between the centres of an entry and the next. */
  const step = (index: number) => (height(index) + height(index + 1)) / 2

  if (state < 2) return { offset: step(entry) + step(entry + 1), opacity: state ? 0.48 : 0 }
  if (state === 2) return { offset: step(entry), opacity: 0.48 }
  if (state === 3) return { offset: 0, opacity: 1 }
  if (state === 4) return { offset: -step(entry - 1), opacity: 0.48 }
  // Whoever has left at the top waits there, unseen.
  return { offset: -step(entry - 1) - step(entry - 2), opacity: state === 5 ? 0.48 : 0 }
}
