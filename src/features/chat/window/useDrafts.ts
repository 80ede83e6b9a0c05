import { onMounted, watch, type Ref } from 'vue'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { getSessionStorage } from '@/core/storage'
import { useStore } from '@/store'
import { usePartner } from '../usePartner'

/** By partner. */
type Drafts = Record<number, string | undefined>

/** What was begun for one partner leaves the field with that partner, and comes back with them while the tab lives. */
export function useDrafts(text: Ref<string>): void {
  const { state } = useStore()
  const { partnerId } = usePartner()

  /** Another tab may have signed somebody else in, whose they aren't. */
  function keptDrafts(): Drafts {
    const { owner, drafts } = JSON.parse(getSessionStorage().getItem('chatDrafts') ?? '{}')
    return (owner === state.userInfo.userUuid && drafts) || {}
  }

  function keep(id: number) {
    const drafts = { ...keptDrafts(), [id]: text.value || undefined }
    getSessionStorage().setItem('chatDrafts', JSON.stringify({ owner: state.userInfo.userUuid, drafts }))
  }

  const restore = () => (text.value ||= (partnerId.value && keptDrafts()[partnerId.value]) || '')

  onMounted(restore)
  // A public page learns late whose it is.
  watch(() => state.userInfo.userUuid, restore)
  watch(partnerId, (_, previous) => {
    if (previous) text.value = ''
    restore()
  })
  watch(text, () => partnerId.value && keep(partnerId.value))

  // The end of the session has forgotten them.
  useUnsavedWords(() => !!text.value && !getSessionStorage().getItem('chatDrafts'), { onlyPage: true })
}
