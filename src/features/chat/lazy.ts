import { getUnfinishedStorage } from '@/core/storage'
import { lazyDialog } from '@/design-system/lazyDialog'

export const chatScreens = {
  MessagesPage: () => import('./MessagesPage.vue'),
}

export const QDlgSendMessage = lazyDialog(() => import('./QDlgSendMessage.vue'))

/**
 * Continues to send the messages that were still unsent when the user left the previous page. Call this when a page
 * opens.
 */
export async function resumeMessageDelivery(): Promise<void> {
  if (!getUnfinishedStorage().getItem('unsentMessages')) return
  const { resumeDelivery } = await import('./compose/delivery')
  await resumeDelivery()
}
