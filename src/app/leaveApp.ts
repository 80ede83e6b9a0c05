import { leavePage } from '@/core/navigation/leaving'
import { askConfirmation } from '@/core/notices/confirmation'
import { getI18n, getStore } from '@/core/sharedInstances'

/**
 * Calls `leave`, which closes the app or logs out. A log-out deletes unsent chat messages, and a closed app sends none,
 * so the user is asked first. `leavePage` then asks about any other unsaved work.
 */
export async function leaveApp(leave: () => void): Promise<void> {
  const isSure =
    !getStore().getters['messages/hasUnsent'] ||
    (await askConfirmation(getI18n().t('app.chat.leaveUnsent'), { yesOrNo: true }))
  if (isSure) leavePage(leave)
}
