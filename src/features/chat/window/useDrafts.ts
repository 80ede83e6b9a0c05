import { onMounted, watch, type Ref } from 'vue'
import { getDraft, setDraft, useLostDraftWarning } from '@/core/drafts'
import { useStore } from '@/store'
import { usePartner } from '../usePartner'

/**
 * Stores an unfinished text for each chat partner. The text returns to the text field when that partner is selected
 * again.
 */
export function useDrafts(text: Ref<string>): void {
  const { state } = useStore()
  const { partnerId } = usePartner()

  const restore = () => (text.value ||= partnerId.value ? getDraft(`chat ${partnerId.value}`) : '')

  onMounted(restore)
  // Public pages load the user's id only after the chat has opened, so the drafts are read again then.
  watch(() => state.userInfo.userUuid, restore)
  watch(partnerId, (_, previous) => {
    if (previous) text.value = ''
    restore()
  })
  watch(text, (typed) => partnerId.value && setDraft(`chat ${partnerId.value}`, typed))
  useLostDraftWarning(text)
}
