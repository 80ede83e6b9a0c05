import { lazyDialog } from '@/design-system/lazyDialog'

export const chatScreens = {
  MessagesPage: () => import('./MessagesPage.vue'),
}

export const QDlgSendMessage = lazyDialog(() => import('./QDlgSendMessage.vue'))
