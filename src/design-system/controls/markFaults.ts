import type { QForm } from 'quasar'

/** Marks a form's faulty fields and brings the first into sight: on a phone it may be a screen or two away. */
export async function markFaults(form: QForm | null, fault = '.q-field--error'): Promise<void> {
  await form?.validate(false)
  form?.$el.querySelector(fault)?.scrollIntoView({ block: 'center' })
}
