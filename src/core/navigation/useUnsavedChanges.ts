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
 * While `hasChanges` returns true, users must confirm that they want to leave the page. With `onlyPage`, they must
 * confirm only a reload or the load of another page, not a change of the route.
 */
export function useUnsavedChanges(
  hasChanges: () => boolean,
  { onlyPage = false, canBeCopied = (): boolean => true } = {},
): void {
  const guard: LeaveGuard = {
    hasChanges,
    async mayLeave(isSessionOver) {
      // When the session is over, nothing can be saved. The user is only asked if there is text to copy.
      if (!isSessionOver || canBeCopied()) return askToLeave(isSessionOver)
      release()
      return true
    },
  }
  const release = addLeaveGuard(guard)
  onScopeDispose(release)
  if (!onlyPage) onScopeDispose(guardRoutes(useRouter(), guard))
}
