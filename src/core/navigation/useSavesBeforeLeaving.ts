import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { addHold, guardRoutes, type Hold } from './leaving'
import { askToLeave } from './useUnsavedWords'

/** On a bad line a save takes far longer, and a session may be about to begin. */
const PATIENCE = 10_000

const pause = (time = 0) => new Promise<void>((resolve) => setTimeout(resolve, time))

/**
 * A screen that is left takes with it what was typed there. So leaving waits for the saves that were given to the
 * returned function, and is called off when one of them fails. When one hangs, the user decides.
 */
export function useSavesBeforeLeaving() {
  const running = new Set<Promise<unknown>>()

  const saves: Hold = {
    isHeld: () => running.size > 0,
    async letGo(isSessionOver) {
      loadingOverlay.show()
      const outcomes = await Promise.race([Promise.allSettled(running), pause(PATIENCE)])
      // The dialog of a save closes behind it; until then it would ask about its words.
      await pause()
      loadingOverlay.hide()
      if (!outcomes) return askToLeave(isSessionOver)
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
