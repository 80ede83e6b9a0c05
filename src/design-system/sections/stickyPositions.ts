/**
 * The offset of a bar that slides in while the page scrolls past `start`. It grows from minus the bar's height (hidden)
 * to 0 (in full view).
 */
export function barOffset(scrolled: number, start: number, height: number): number {
  return Math.min(scrolled - start - height, 0)
}

export interface PanelPlace {
  /** The panel's distance from the top of the page before the user scrolls. */
  distanceToContent: number
  topOffset: number
  topMargin: number
  headerHeight: number
  panelHeight: number
  /** The distance from the top of the page to the area that the panel must not cover. */
  limit: number
}

/** How far below the top of the screen the panel stands, while the page is scrolled by `scrolled`. */
export function panelOffset(scrolled: number, isScrollingUp: boolean, place: PanelPlace): number {
  const { distanceToContent, topOffset, topMargin, headerHeight, panelHeight, limit } = place
  if (!scrolled) return distanceToContent - headerHeight

  // The page's header reappears when the user scrolls up, so the panel must stay below it.
  const header = isScrollingUp ? headerHeight : 0
  const gap = Math.min(scrolled - distanceToContent, topOffset + topMargin)
  const lowest = limit - topMargin

  if (scrolled + panelHeight + header + gap > lowest) return lowest - scrolled - panelHeight
  if (scrolled + header < distanceToContent) return distanceToContent - Math.max(scrolled, headerHeight)
  return gap + header
}

/** How far the panel stands from the right edge, so that it ends with the page's central column. */
export function panelInset(
  pageWidth: number | undefined,
  containerWidth: number,
  rightOffset: number,
): number {
  return pageWidth ? (pageWidth - containerWidth) / 2 + rightOffset : 0
}
