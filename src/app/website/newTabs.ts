/**
 * A click with a key held asks the browser for a new tab or window. Cards and menus lead on with handlers of their own,
 * which would open the page here instead.
 */
export function leaveNewTabsToBrowser(): void {
  document.addEventListener('click', onClick, true)
}

function onClick(event: MouseEvent): void {
  const wantsNewTab = event.ctrlKey || event.metaKey || event.shiftKey
  if (wantsNewTab && (event.target as Element).closest('a[href]')) event.stopPropagation()
}
