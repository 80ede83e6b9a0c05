const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 }

/** The arrows go round a menu's entries; the listener stands on the menu. */
export function walkMenu(event: KeyboardEvent): void {
  const step = steps[event.key]
  if (!step) return
  const entries = [...(event.currentTarget as Element).querySelectorAll<HTMLElement>('[role="menuitem"]')]
  const at = entries.indexOf(document.activeElement as HTMLElement)
  const next = at < 0 && step < 0 ? -1 : at + step
  entries.at(next % entries.length)?.focus()
  event.preventDefault()
}
