import { shallowRef } from 'vue'

/**
 * What a dialog is open for. With the `key` each opening builds a dialog of its own, also while the last one slides
 * away: `<NoteDialog v-if="opening" :key="opening.key" :note="opening.subject" @update:model-value="close" />`.
 */
export function useOpening<Subject>() {
  const opening = shallowRef<{ subject: Subject; key: symbol }>()
  return {
    opening,
    open: (subject: Subject) => void (opening.value = { subject, key: Symbol() }),
    close: () => void (opening.value = undefined),
  }
}
