import { onMounted, watch, type Ref } from 'vue'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { getUnfinishedStorage } from '@/core/storage'
import { useStore } from '@/store'
import { usePartner } from '../usePartner'

/** The unfinished texts. The keys are the chat partners' ids. */
type Drafts = Record<number, string | undefined>

/**
 * Stores an unfinished text for each chat partner. The text returns to the text field when that partner is selected
 * again.
 */
export function useDrafts(text: Ref<string>): void {
  const { state } = useStore()
  const { partnerId } = usePartner()

  /** The stored drafts, unless they belong to another user, who was signed in before. */
  function keptDrafts(): Drafts {
    const kept = getUnfinishedStorage().getJson<{ owner?: string; drafts?: Drafts }>('chatDrafts')
    return (kept?.owner === state.userInfo.userUuid && kept?.drafts) || {}
  }

  function keep(id: number) {
    const drafts = { ...keptDrafts(), [id]: text.value || undefined }
    getUnfinishedStorage().setItem('chatDrafts', JSON.stringify({ owner: state.userInfo.userUuid, drafts }))
  }

  const restore = () => (text.value ||= (partnerId.value && keptDrafts()[partnerId.value]) || '')

  onMounted(restore)
  // Public pages load the user's id only after the chat has opened, so the drafts are read again then.
  watch(() => state.userInfo.userUuid, restore)
  watch(partnerId, (_, previous) => {
    if (previous) text.value = ''
    restore()
  })
  watch(text, () => partnerId.value && keep(partnerId.value))

  // Warns the user before the page reloads or closes, if the typed text isn't stored.
  useUnsavedChanges(() => !!text.value && !getUnfinishedStorage().getItem('chatDrafts'), { onlyPage: true })
}
