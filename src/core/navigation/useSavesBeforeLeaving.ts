import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { loadingOverlay } from '@/core/notices/loadingOverlay'

/**
 * A screen that is left takes with it what was typed there. So leaving waits for the saves that were given to the
 * returned function, and is called off when one of them fails.
 */
export function useSavesBeforeLeaving() {
  const running = new Set<Promise<unknown>>()

  // Not the route's own guard: a dialog closes at any change of the address.
  const removeGuard = useRouter().beforeEach(async () => {
    if (!running.size) return
    loadingOverlay.show()
    const outcomes = await Promise.allSettled(running)
    loadingOverlay.hide()
    return outcomes.every(({ status }) => status === 'fulfilled')
  })
  onScopeDispose(removeGuard)

  return <Reply>(save: Promise<Reply>): Promise<Reply> => {
    running.add(save)
    return save.finally(() => running.delete(save))
  }
}
