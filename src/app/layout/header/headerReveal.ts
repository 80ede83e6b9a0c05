/**
 * The header scrolls with the page ("top") until it is out of view ("gone"). When the user scrolls up, it slides in
 * ("shown"). When they scroll down again, it slides out ("hidden").
 */
export type HeaderPlace = 'top' | 'gone' | 'shown' | 'hidden'

/** Once the user has scrolled this many pixels past the header, scrolling up makes it slide in. */
const REVEAL_OFFSET = 250

/** Returns where the header is after the user has scrolled the page from one position to another. */
export function nextPlace(place: HeaderPlace, from: number, to: number, headerHeight = 68): HeaderPlace {
  if (to <= 0) return 'top'
  if (to < from) return place === 'top' ? 'top' : 'shown'
  if (place === 'top') return to > headerHeight + REVEAL_OFFSET ? 'gone' : 'top'
  return place === 'shown' && to > from ? 'hidden' : place
}
