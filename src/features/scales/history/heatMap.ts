import type { ScaleHistory } from '@/types/scale'

export type HistoryRow = ScaleHistory['series'][number]
type Band = HistoryRow['thresholds'][number]

const [green, darkGreen, yellow, amber, red] = ['#66c081', '#4f9b66', '#f3d332', '#f3a632', '#f35332']
const colours = [green, darkGreen, yellow, amber, red]

/** From good to bad; the last band is always red. */
function bandColour(band: number, count: number): string | undefined {
  if (count === colours.length) return colours[band]
  if (band >= count - 1) return red
  return band === 1 ? yellow : (colours[band] ?? red)
}

/** A score on the edge of two bands belongs to the first one; in none, it has no colour. */
export function scoreColour(score: number, bands: Band[], colouredBands = bands.length): string | undefined {
  const band = bands.findIndex(({ from, to }) => from <= score && score <= to)
  return band < 0 ? undefined : bandColour(band, colouredBands)
}
