import { START_LOCATION, type NavigationHookAfter } from 'vue-router'

let search = new AbortController()

/**
 * Focuses the heading of a new page, so that screen readers read it out. Browsers do this only when they load a page.
 * The heading may appear later, once the page has loaded its data. If the heading stays the same, the user has only
 * chosen another tab or filter, which keeps the focus.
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
  // Once the user has pressed a key or tapped something, the focus stays where it is.
  for (const eventName of ['keydown', 'pointerdown'])
    window.addEventListener(eventName, () => search.abort(), { capture: true, signal })
}

/** Finds the visible heading. An open chat keeps the hidden list of messages behind it, which has a heading, too. */
const findHeading = () =>
  [...document.querySelectorAll<HTMLElement>('#app :is(h1, [aria-level="1"])')].find(
    (heading) => getComputedStyle(heading).visibility !== 'hidden',
  )

/** Whether the new page has placed the focus itself, or the user is typing. */
function isTaken(leftFrom: Element | null): boolean {
  const { activeElement } = document
  if (activeElement?.matches('input, textarea, [contenteditable=true]')) return true
  return activeElement !== leftFrom && !!activeElement?.closest('main, [role=dialog]')
}
