import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { askConfirmation } from '@/core/notices/confirmation'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { addLeaveGuard, discardChanges, guardRoutes, type LeaveGuard } from './leaving'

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
  if (isSure) discardChanges()
  return isSure
}

/**
 * Asks the user before a change of the route or a page load that would lose unsaved text. With `onlyPage`, changes of
 * the route are ignored.
 */
export function useUnsavedChanges(
  hasChanges: () => boolean,
  { onlyPage = false, canBeCopied = (): boolean => true } = {},
): void {
  const guard: LeaveGuard = {
    hasChanges,
    async mayLeave(isSessionOver) {
      // When the user is no longer signed in, the text can't be saved, only copied.
      if (!isSessionOver || canBeCopied()) return askToLeave(isSessionOver)
      release()
      return true
    },
  }
  const release = addLeaveGuard(guard)
  onScopeDispose(release)
  if (!onlyPage) onScopeDispose(guardRoutes(useRouter(), guard))
}
