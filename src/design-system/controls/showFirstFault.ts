import { nextTick } from 'vue'

/** Brings the first marked field of a long form into view, as soon as its mark is drawn. */
export async function showFirstFault(form?: Element | null): Promise<void> {
  await nextTick()
  form?.querySelector('.q-field--error')?.scrollIntoView({ block: 'center' })
}
