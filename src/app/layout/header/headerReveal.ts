/**
 * At the page's top the header scrolls with the page. Once it is gone with the top it waits above the screen's edge,
 * and then moves in and out.
 */
export type HeaderPlace = 'top' | 'gone' | 'shown' | 'hidden'

/** So far below the header's height nobody misses it yet. */
const REVEAL_OFFSET = 250

/** The header's next place when the page is scrolled from one position to another. */
export function nextPlace(place: HeaderPlace, from: number, to: number, headerHeight = 68): HeaderPlace {
  if (to <= 0) return 'top'
  if (to < from) return place === 'top' ? 'top' : 'shown'
  if (place === 'top') return to > headerHeight + REVEAL_OFFSET ? 'gone' : 'top'
  return place === 'shown' && to > from ? 'hidden' : place
}
