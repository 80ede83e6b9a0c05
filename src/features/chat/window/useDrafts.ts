import { watch, type Ref } from 'vue'
import { usePartner } from '../usePartner'

/** What was begun for one partner leaves the field with that partner, and comes back with them. */
export function useDrafts(text: Ref<string>): void {
  const drafts = new Map<number | undefined, string>()

  watch(usePartner().partnerId, (id, previous) => {
    if (previous) drafts.set(previous, text.value)
    if (previous || drafts.has(id)) text.value = drafts.get(id) ?? ''
  })
}
