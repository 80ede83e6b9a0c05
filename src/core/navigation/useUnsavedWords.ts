import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { askConfirmation } from '@/core/notices/confirmation'
import { getI18n } from '@/core/sharedInstances'
import { addHold, giveUp, guardRoutes, type Hold } from './leaving'

let question: Promise<boolean> | undefined

/** However many want to leave, the user is asked once. */
export const askToLeave = (isSessionOver: boolean) =>
  (question ??= ask(isSessionOver).finally(() => (question = undefined)))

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
 * app loads another page. With `onlyPage` the route may be left.
 */
export function useUnsavedWords(areThere: () => boolean, { onlyPage = false } = {}): void {
  const words: Hold = { isHeld: areThere, letGo: askToLeave }
  onScopeDispose(addHold(words))
  if (!onlyPage) onScopeDispose(guardRoutes(useRouter(), words))
}
