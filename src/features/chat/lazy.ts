import { getSessionStorage } from '@/core/storage'
import { lazyDialog } from '@/design-system/lazyDialog'

export const chatScreens = {
  MessagesPage: () => import('./MessagesPage.vue'),
}

export const QDlgSendMessage = lazyDialog(() => import('./QDlgSendMessage.vue'))

/** For a page that has just opened: what was written on the one before may still be on its way. */
export async function deliverKeptMessages(): Promise<void> {
  if (!getSessionStorage().getItem('unsentMessages')) return
  const { deliverKept } = await import('./compose/delivery')
  await deliverKept()
}
