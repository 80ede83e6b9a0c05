/**
 * Where the header is. At the top it scrolls with the page ("top"). Once it has scrolled out of view, it waits above
 * the screen ("gone"). From there it slides in on scrolling up ("shown"), and out on scrolling down ("hidden").
 */
export type HeaderPlace = 'top' | 'gone' | 'shown' | 'hidden'

/** Scrolling up shows the header again only after the page was scrolled this many pixels past it. */
const REVEAL_OFFSET = 250

/** The header's next place when the page is scrolled from one position to another. */
export function nextPlace(place: HeaderPlace, from: number, to: number, headerHeight = 68): HeaderPlace {
  if (to <= 0) return 'top'
  if (to < from) return place === 'top' ? 'top' : 'shown'
  if (place === 'top') return to > headerHeight + REVEAL_OFFSET ? 'gone' : 'top'
  return place === 'shown' && to > from ? 'hidden' : place
}
