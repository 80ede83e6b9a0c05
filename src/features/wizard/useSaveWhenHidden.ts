import { onBeforeUnmount, onMounted } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'

/**
 * Calls `save` when a client with unsaved words turns to another app or tab, or locks the phone. The browser may then
 * close the page without a further event.
 */
export function useSaveWhenHidden(hasUnsavedWords: () => boolean, save: () => void): void {
  const { getters, dispatch } = useStore()

  async function saveIfHidden(): Promise<void> {
    if (!document.hidden || !getters['userInfo/isLoggedIn'] || !hasUnsavedWords()) return
    // After the end of the session, the back end would take the words for a visitor's, and offer them to the next one.
    const isLoggedIn = await dispatch('userInfo/getIsLoggedIn', true)
    // Meanwhile, the client may have come back and sent them.
    if (isLoggedIn && hasUnsavedWords()) save()
  }

  const onChange = () => void saveIfHidden().catch(logFailure)
  onMounted(() => document.addEventListener('visibilitychange', onChange))
  onBeforeUnmount(() => document.removeEventListener('visibilitychange', onChange))
}
