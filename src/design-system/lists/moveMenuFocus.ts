const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 }

/** A `keydown` listener for menus: the arrow keys move the focus, and go on from the last entry to the first. */
export function moveMenuFocus(event: KeyboardEvent): void {
  const step = steps[event.key]
  if (!step) return
  const entries = [...(event.currentTarget as Element).querySelectorAll<HTMLElement>('[role="menuitem"]')]
  const at = entries.indexOf(document.activeElement as HTMLElement)
  const next = at < 0 && step < 0 ? -1 : at + step
  entries.at(next % entries.length)?.focus()
  event.preventDefault()
}
