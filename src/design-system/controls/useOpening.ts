import { shallowRef } from 'vue'

/**
 * Opens and closes a dialog for a record, such as a note:
 * `<NoteDialog v-if="opening" :key="opening.key" :note="opening.subject" @update:model-value="close" />`.
 * The new `key` at each opening creates a new dialog, because the last one may still be sliding out.
 */
export function useOpening<Subject>() {
  const opening = shallowRef<{ subject: Subject; key: symbol }>()
  return {
    opening,
    open: (subject: Subject) => void (opening.value = { subject, key: Symbol() }),
    close: () => void (opening.value = undefined),
  }
}
