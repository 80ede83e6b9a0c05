/*
 * Checks the colours for several numbers of ranges, and that a score outside them has none.
 */
import { expect, it } from 'vitest'
import { scoreColour } from './heatMap'

const [green, darkGreen, yellow, amber, red] = ['#66c081', '#4f9b66', '#f3d332', '#f3a632', '#f35332']

it.each([
  [1, [red]],
  [2, [green, red]],
  [4, [green, yellow, yellow, red]],
  [5, [green, darkGreen, yellow, amber, red]],
  [6, [green, yellow, yellow, amber, red, red]],
])('colours %i score ranges', (count, colours) => {
  const bands = Array.from({ length: count }, (_, band) => ({
    from: 10 * band,
    to: 10 * band + 10,
    name: '',
  }))
  // Neighbouring ranges share a limit: 10 belongs to both 0–10 and 10–20, and must get the colour
  // of the first.
  expect(bands.map(({ to }) => scoreColour(to, bands))).toEqual(colours)
  expect(scoreColour(-1, bands)).toBeUndefined()
})
