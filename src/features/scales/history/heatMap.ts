import type { ScaleHistory } from '@/types/scale'

export type HistoryRow = ScaleHistory['series'][number]
type Band = HistoryRow['thresholds'][number]

const [green, darkGreen, yellow, amber, red] = ['#66c081', '#4f9b66', '#f3d332', '#f3a632', '#f35332']
const colours = [green, darkGreen, yellow, amber, red]

/** Returns the colour of a score range, from green for the first range to red for the last. */
function bandColour(band: number, count: number): string | undefined {
  if (count === colours.length) return colours[band]
  if (band >= count - 1) return red
  return band === 1 ? yellow : (colours[band] ?? red)
}

/**
 * Returns the colour of the range that contains the score, or undefined if none does. Where two ranges meet, the first
 * one counts.
 */
export function scoreColour(score: number, bands: Band[], colouredBands = bands.length): string | undefined {
  const band = bands.findIndex(({ from, to }) => from <= score && score <= to)
  return band < 0 ? undefined : bandColour(band, colouredBands)
}
