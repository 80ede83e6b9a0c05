import type { QSelect } from 'quasar'

/**
 * Places a select's open list again once its options have been drawn. In Safari, Quasar only places it before that, so
 * the list could end below the window's edge. Quasar draws the options in the next frame. The timeout makes this run
 * later in the same frame, so that the list doesn't jump.
 */
export const placeMenu = (select: QSelect | null) =>
  setTimeout(() => requestAnimationFrame(() => select?.updateMenuPosition()))
