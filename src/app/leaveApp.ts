import { leavePage } from '@/core/navigation/leaving'
import { askConfirmation } from '@/core/notices/confirmation'
import { getI18n, getStore } from '@/core/sharedInstances'

/**
 * Closes the app or logs out (`leave`). Either would lose unsent chat messages, so the user is asked first. `leavePage`
 * then asks about any other unsaved work.
 */
export async function leaveApp(leave: () => void): Promise<void> {
  const isSure =
    !getStore().getters['messages/hasUnsent'] ||
    (await askConfirmation(getI18n().t('app.chat.leaveUnsent'), { yesOrNo: true }))
  if (isSure) leavePage(leave)
}
