/**
 * Clicking a link with Ctrl, Cmd or Shift opens a new tab or window. The click handlers of cards and menus would open
 * the page in this tab instead, so such clicks don't reach them.
 */
export function leaveNewTabsToBrowser(): void {
  document.addEventListener('click', onClick, true)
}

function onClick(event: MouseEvent): void {
  const wantsNewTab = event.ctrlKey || event.metaKey || event.shiftKey
  if (wantsNewTab && (event.target as Element).closest('a[href]')) event.stopPropagation()
}
