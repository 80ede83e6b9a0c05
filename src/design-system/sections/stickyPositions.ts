/**
 * The offset of a bar that slides in while the page scrolls past `start`. It grows from minus the bar's height (hidden)
 * to 0 (in full view).
 */
export function barOffset(scrolled: number, start: number, height: number): number {
  return Math.min(scrolled - start - height, 0)
}

export interface PanelPlace {
  /** The sticky content's distance from the top of the page before the user scrolls. */
  distanceToContent: number
  topOffset: number
  topMargin: number
  headerHeight: number
  panelHeight: number
  /** The distance from the top of the page to the area that the sticky content must not cover. */
  limit: number
}

/**
 * Returns the top offset of `StickyContent` when the page is scrolled by `scrolled` pixels. Quasar measures this offset
 * from the lower edge of the visible header.
 */
export function panelOffset(scrolled: number, isScrollingUp: boolean, place: PanelPlace): number {
  const { distanceToContent, topOffset, topMargin, headerHeight, panelHeight, limit } = place
  if (!scrolled) return distanceToContent - headerHeight

  // The page's header reappears when the user scrolls up, so the sticky content must stay below it.
  const header = isScrollingUp ? headerHeight : 0
  const gap = Math.min(scrolled - distanceToContent, topOffset + topMargin)
  const lowest = limit - topMargin

  if (scrolled + panelHeight + header + gap > lowest) return lowest - scrolled - panelHeight
  if (scrolled + header < distanceToContent) return distanceToContent - Math.max(scrolled, headerHeight)
  return gap + header
}

/** Returns how far `StickyContent` must be from the page's right edge to line up with the central column. */
export function panelInset(
  pageWidth: number | undefined,
  containerWidth: number,
  rightOffset: number,
): number {
  return pageWidth ? (pageWidth - containerWidth) / 2 + rightOffset : 0
}
