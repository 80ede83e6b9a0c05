import { nextTick } from 'vue'

/** The elements that the keyboard can reach. */
export const control = ':is(input, textarea, button, a[href], [tabindex]):not(:disabled, [tabindex="-1"])'

/**
 * Call this after a change that is about to remove or disable the pressed button. It moves the focus to the closest
 * control before the button or, if there is none nearby, after it. It does nothing after a tap, since focusing a field
 * could open the phone's keyboard.
 */
export async function keepFocus(): Promise<void> {
  const button = document.activeElement
  if (!button?.matches(':focus-visible')) return
  const surroundings: Element[] = []
  for (let parent = button.parentElement; parent; parent = parent.parentElement) surroundings.push(parent)
  const controls = [...document.querySelectorAll<HTMLElement>(control)]
  const place = controls.indexOf(button as HTMLElement)

  await nextTick()
  if (button.isConnected && !button.matches(':disabled')) return
  for (const area of surroundings) {
    const left = controls.filter((other) => other !== button && area.isConnected && area.contains(other))
    const near = left.findLast((other) => controls.indexOf(other) < place) ?? left[0]
    if (near) return near.focus()
  }
}
