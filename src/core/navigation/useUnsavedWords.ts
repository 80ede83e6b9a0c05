import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { askConfirmation } from '@/core/notices/confirmation'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { addHold, giveUp, guardRoutes, type Hold } from './leaving'

let question: Promise<boolean> | undefined

/** Asks the user whether to leave. If several callers ask at the same time, there is only one dialog. */
export function askToLeave(isSessionOver: boolean): Promise<boolean> {
  // The dialog explains that the session is over, so the notice of the failed request isn't needed.
  if (isSessionOver) dismissRequestFailure()
  return (question ??= ask(isSessionOver).finally(() => (question = undefined)))
}

async function ask(isSessionOver: boolean): Promise<boolean> {
  const { t } = getI18n()
  const isSure = await askConfirmation(t(isSessionOver ? 'app.unsaved.sessionOver' : 'app.unsaved.leave'), {
    yesOrNo: true,
    heading: isSessionOver ? 'public.login.sessionExpired' : undefined,
  })
  if (isSure) giveUp()
  return isSure
}

/**
 * Asks the user before unsaved text is lost, because the route changes or another page is loaded. With `onlyPage`, a
 * change of the route doesn't matter. If the session is over, the user could only copy the text. So there is no
 * question if `canBeCopied` returns false.
 */
export function useUnsavedWords(
  areThere: () => boolean,
  { onlyPage = false, canBeCopied = (): boolean => true } = {},
): void {
  const words: Hold = {
    isHeld: areThere,
    async letGo(isSessionOver) {
      if (!isSessionOver || canBeCopied()) return askToLeave(isSessionOver)
      release()
      return true
    },
  }
  const release = addHold(words)
  onScopeDispose(release)
  if (!onlyPage) onScopeDispose(guardRoutes(useRouter(), words))
}
