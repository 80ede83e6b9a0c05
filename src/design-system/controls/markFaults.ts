import type { QForm } from 'quasar'
import { nextTick } from 'vue'
import { control } from './keepFocus'

/** Marks a form's faulty fields and goes to the first: on a phone it may be a screen or two away. */
export async function markFaults(form: QForm | null, fault?: string): Promise<void> {
  await form?.validate(false)
  await showFirstFault(form?.$el, fault)
}

/** For fields that mark themselves: it waits until the marks are drawn. */
export async function showFirstFault(area?: Element | null, fault = '.q-field--error'): Promise<void> {
  await nextTick()
  goToPlace(area?.querySelector(fault))
}

const missing = '.q-field--error, .consent-box [aria-checked="false"]'

/**
 * Brings a part of the page, or what it still wants, into sight. The focus goes along, for whoever types or listens.
 */
export function goToPlace(part?: Element | null): void {
  const place = part?.querySelector(missing) ?? part
  const target = place?.matches(control) ? place : place?.querySelector(control)
  if (target instanceof HTMLElement) target.focus({ preventScroll: true })
  place?.scrollIntoView({ behavior: 'smooth', block: 'center' })
}
