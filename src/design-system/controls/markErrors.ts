import type { QForm } from 'quasar'
import { nextTick } from 'vue'
import { control } from './keepFocus'

/** Marks a form's invalid fields and scrolls to the first one, which may be far off the screen on a phone. */
export async function markErrors(form: QForm | null, fault?: string): Promise<void> {
  await form?.validate(false)
  await scrollToFirstError(form?.$el, fault)
}

/** Scrolls to the first field that shows an error. It waits for the next tick, when the errors are rendered. */
export async function scrollToFirstError(area?: Element | null, fault = '.q-field--error'): Promise<void> {
  await nextTick()
  scrollToAndFocus(area?.querySelector(fault))
}

const missing = '.q-field--error, .consent-box [aria-checked="false"]'

/**
 * Scrolls to a part of the page. If that part contains invalid fields or unticked consent boxes, it scrolls to the
 * first of them. The focus moves there as well, for keyboard and screen reader users.
 */
export function scrollToAndFocus(part?: Element | null): void {
  const place = part?.querySelector(missing) ?? part
  const target = place?.matches(control) ? place : place?.querySelector(control)
  if (target instanceof HTMLElement) target.focus({ preventScroll: true })
  place?.scrollIntoView({ behavior: 'smooth', block: 'center' })
}
