const steps: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 }

const findAll = (area: ParentNode, selector: string) => [...area.querySelectorAll<HTMLElement>(selector)]

/** Returns the entries of the open menu. A closing menu stays on the page until its animation has ended. */
function menuEntries(): HTMLElement[] {
  // Disabled entries have no `tabindex`.
  const entries = findAll(document, '[role=menuitem][tabindex], [role=option][tabindex]')
  return entries.filter((entry) => !entry.closest('[class*=leave-active]'))
}

/** Returns the radio buttons of the same group, but not those of another group inside it. */
function radioButtonsBeside(radio: Element): HTMLElement[] {
  const groupOf = (button: Element) => button.closest('[role=radiogroup]')
  const group = groupOf(radio)
  const buttons = group ? findAll(group, '[role=radio]:not([aria-disabled=true])') : []
  return buttons.filter((button) => groupOf(button) === group)
}

/**
 * Up and Down move the focus through the open menu, even before the menu has the focus. On a radio button, all arrow
 * keys select the next one. After the last comes the first.
 */
function onArrowKey(event: KeyboardEvent): void {
  const { key, altKey, ctrlKey, metaKey, defaultPrevented } = event
  const step = steps[key]
  // Quasar handles the keys of some controls itself, and has then prevented the browser's default.
  if (!step || altKey || ctrlKey || metaKey || defaultPrevented) return

  const focused = document.activeElement
  // After a click, only a part of the radio button has the focus. Then the arrow keys scroll the page.
  const radio = focused?.matches('[role=radio]') ? focused : undefined
  const isVertical = key === 'ArrowUp' || key === 'ArrowDown'
  const stops = radio ? radioButtonsBeside(radio) : isVertical ? menuEntries() : []
  const at = stops.findIndex((stop) => stop.contains(focused))
  const next = stops.at(at < 0 && step < 0 ? -1 : (at + step) % stops.length)
  if (!next) return

  event.preventDefault()
  // Quasar reacts to the click by focusing a part of the radio button that shows no outline. So the focus comes second.
  if (radio) next.click()
  next.focus()
}

export const listenToArrowKeys = () => document.addEventListener('keydown', onArrowKey)
