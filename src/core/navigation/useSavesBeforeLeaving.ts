import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { addLeaveGuard, guardRoutes, type LeaveGuard } from './leaving'
import { askToLeave } from './useUnsavedChanges'

/**
 * How long unfinished saves can keep the user on a page, in milliseconds. On a bad connection, a save can take much
 * longer, but a user who is about to join a video session can't wait for it.
 */
const LONGEST_WAIT = 10_000

const pause = (time = 0) => new Promise<void>((resolve) => setTimeout(resolve, time))

/**
 * Keeps a screen open until its saves have finished, because a failed save would lose the user's text. Pass the promise
 * of each save to the returned function. If a save fails, the screen stays open. If a save takes too long, the user is
 * asked whether to leave.
 */
export function useSavesBeforeLeaving() {
  const running = new Set<Promise<unknown>>()

  const saves: LeaveGuard = {
    hasChanges: () => running.size > 0,
    async mayLeave(isSessionOver) {
      loadingOverlay.show()
      const outcomes = await Promise.race([Promise.allSettled(running), pause(LONGEST_WAIT)])
      // Example: the user saves a note and leaves the page at once. This gives the note's dialog time to close, so that
      // it doesn't ask about unsaved text.
      await pause()
      loadingOverlay.hide()
      if (!outcomes) return askToLeave(isSessionOver)
      return isSessionOver || outcomes.every(({ status }) => status === 'fulfilled')
    },
  }

  onScopeDispose(guardRoutes(useRouter(), saves))
  const release = addLeaveGuard(saves)
  // If a dialog closes while its save is still running, the user must still wait for the save before leaving the page.
  onScopeDispose(() => void Promise.allSettled(running).then(release))

  return <Reply>(save: Promise<Reply>): Promise<Reply> => {
    running.add(save)
    return save.finally(() => running.delete(save))
  }
}
