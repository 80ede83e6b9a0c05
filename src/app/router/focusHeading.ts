import { START_LOCATION, type NavigationHookAfter } from 'vue-router'

let search = new AbortController()

/**
 * Leads whoever listens to a new page to its heading, as a browser does by itself only for a page that it loads. The
 * heading may come after a load. One that stays as it was is above a tab or a filter, and these keep the focus.
 */
export const focusHeading: NavigationHookAfter = (to, from, failure) => {
  if (failure || from === START_LOCATION || to.path === from.path) return
  search.abort()
  search = new AbortController()
  const { signal } = search

  const leftFrom = document.activeElement
  const last = findHeading()
  const lastText = last?.textContent

  const changes = new MutationObserver(() => {
    const heading = findHeading()
    if (!heading?.textContent || (heading === last && heading.textContent === lastText)) return
    search.abort()
    if (isTaken(leftFrom)) return
    heading.tabIndex = -1
    heading.style.outline = 'none'
    heading.focus({ preventScroll: true })
  })
  changes.observe(document.body, { childList: true, characterData: true, subtree: true })
  signal.addEventListener('abort', () => changes.disconnect())
  // Whoever does something has moved on.
  for (const deed of ['keydown', 'pointerdown'])
    window.addEventListener(deed, () => search.abort(), { capture: true, signal })
}

/** An open chat keeps its list behind it, out of sight. */
const findHeading = () =>
  [...document.querySelectorAll<HTMLElement>('#app :is(h1, [aria-level="1"])')].find(
    (heading) => getComputedStyle(heading).visibility !== 'hidden',
  )

/** Whether the focus is where the new page has placed it, or where somebody writes. */
function isTaken(leftFrom: Element | null): boolean {
  const { activeElement } = document
  if (activeElement?.matches('input, textarea, [contenteditable=true]')) return true
  return activeElement !== leftFrom && !!activeElement?.closest('main, [role=dialog]')
}
