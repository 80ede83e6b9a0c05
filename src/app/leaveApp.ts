import { leavePage } from '@/core/navigation/leaving'
import { askConfirmation } from '@/core/notices/confirmation'
import { getI18n, getStore } from '@/core/sharedInstances'

/**
 * Closes the app or logs out, unless the user stays for a message that hasn't been sent: unlike another page, both take
 * it along. Whatever else is held has its own question.
 */
export async function leaveApp(leave: () => void): Promise<void> {
  const isSure =
    !getStore().getters['messages/hasUnsent'] ||
    (await askConfirmation(getI18n().t('app.chat.leaveUnsent'), { yesOrNo: true }))
  if (isSure) leavePage(leave)
}
