import { shallowRef } from 'vue'

/**
 * Holds the subject for which a dialog is open. With `opening.key` as its `key`, each opening creates a new dialog,
 * even while the last one is still sliding out: `<NoteDialog v-if="opening" :key="opening.key" :note="opening.subject"
 * @update:model-value="close" />`.
 */
export function useOpening<Subject>() {
  const opening = shallowRef<{ subject: Subject; key: symbol }>()
  return {
    opening,
    open: (subject: Subject) => void (opening.value = { subject, key: Symbol() }),
    close: () => void (opening.value = undefined),
  }
}
