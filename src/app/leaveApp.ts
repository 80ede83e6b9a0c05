import { leavePage } from '@/core/navigation/leaving'
import { askConfirmation } from '@/core/notices/confirmation'
import { getI18n, getStore } from '@/core/sharedInstances'

/**
 * Calls `leave`, which logs out or closes the app. A log-out deletes unsent chat messages, and a closed app stops sending
 * them, so the user is asked first. `leavePage` then asks about any other unsaved work.
 */
export async function leaveApp(
  leave: () => void,
  unsent: 'messages/hasUnsent' | 'messages/needsOpenApp' = 'messages/hasUnsent',
): Promise<void> {
  const isSure =
    !getStore().getters[unsent] ||
    (await askConfirmation(getI18n().t('app.chat.leaveUnsent'), { yesOrNo: true }))
  if (isSure) leavePage(leave)
}
