import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { askConfirmation } from '@/core/notices/confirmation'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { addHold, giveUp, guardRoutes, type Hold } from './leaving'

let question: Promise<boolean> | undefined

/** However many want to leave, the user is asked once. */
export function askToLeave(isSessionOver: boolean): Promise<boolean> {
  // The question gives the reason in plain words.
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
 * Asks before words that stand on the screen, and nowhere else, go with it: before the route is left, and before the
 * app loads another page. With `onlyPage` the route may be left. What nobody can copy goes with the session.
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
