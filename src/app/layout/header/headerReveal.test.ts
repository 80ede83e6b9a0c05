/*
 * Takes one header through a series of scroll positions and checks its place after each.
 */
import { expect, test } from 'vitest'
import { nextPlace, type HeaderPlace } from './headerReveal'

test('the header scrolls out of view with the page, and returns on scrolling up', () => {
  const places: [position: number, place: HeaderPlace][] = [
    [318, 'top'],
    [200, 'top'],
    [319, 'gone'],
    [900, 'gone'],
    [850, 'shown'],
    // When a dialog closes, the page's scroll position is reported again, unchanged.
    [850, 'shown'],
    [851, 'hidden'],
    [100, 'shown'],
    [0, 'top'],
  ]
  let place: HeaderPlace = 'top'
  let from = 0
  // Each step starts from the place and position that the last one left. The limit is 68 + 250 =
  // 318, so 318 is still "top" and 319 is "gone".
  for (const [to, expected] of places) {
    place = nextPlace(place, from, to)
    expect(place, `at ${to}`).toBe(expected)
    from = to
  }
})
