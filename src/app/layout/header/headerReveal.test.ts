import { expect, test } from 'vitest'
import { nextPlace, type HeaderPlace } from './headerReveal'

test('the header leaves with the top, and returns on scrolling up', () => {
  const places: [position: number, place: HeaderPlace][] = [
    [318, 'top'],
    [200, 'top'],
    [319, 'gone'],
    [900, 'gone'],
    [850, 'shown'],
    // Dialogs hold the page and give it back at the same position.
    [850, 'shown'],
    [851, 'hidden'],
    [100, 'shown'],
    [0, 'top'],
  ]
  let place: HeaderPlace = 'top'
  let from = 0
  for (const [to, expected] of places) {
    place = nextPlace(place, from, to)
    expect(place, `at ${to}`).toBe(expected)
    from = to
  }
})
