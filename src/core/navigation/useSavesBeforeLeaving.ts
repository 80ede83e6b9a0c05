import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { addHold, guardRoutes, type Hold } from './leaving'

/**
 * A screen that is left takes with it what was typed there. So leaving waits for the saves that were given to the
 * returned function, and is called off when one of them fails.
 */
export function useSavesBeforeLeaving() {
  const running = new Set<Promise<unknown>>()

  const saves: Hold = {
    isHeld: () => running.size > 0,
    async letGo(isSessionOver) {
      loadingOverlay.show()
      const outcomes = await Promise.allSettled(running)
      // The dialog of a save closes behind it; until then it would ask about its words.
      await new Promise((resolve) => setTimeout(resolve))
      loadingOverlay.hide()
      return isSessionOver || outcomes.every(({ status }) => status === 'fulfilled')
    },
  }

  onScopeDispose(guardRoutes(useRouter(), saves))
  const release = addHold(saves)
  // A save goes on when its dialog is closed.
  onScopeDispose(() => void Promise.allSettled(running).then(release))

  return <Reply>(save: Promise<Reply>): Promise<Reply> => {
    running.add(save)
    return save.finally(() => running.delete(save))
  }
}
