import type { QForm } from 'quasar'
import { nextTick } from 'vue'

/** Marks a form's faulty fields and brings the first into sight: on a phone it may be a screen or two away. */
export async function markFaults(form: QForm | null, fault?: string): Promise<void> {
  await form?.validate(false)
  await showFirstFault(form?.$el, fault)
}

/** For fields that mark themselves: it waits until the marks are drawn. */
export async function showFirstFault(area?: Element | null, fault = '.q-field--error'): Promise<void> {
  await nextTick()
  area?.querySelector(fault)?.scrollIntoView({ block: 'center' })
}
