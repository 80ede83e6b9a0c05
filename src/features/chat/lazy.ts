import { defineAsyncComponent } from 'vue'

export const chatScreens = {
  MessagesPage: () => import('./MessagesPage.vue'),
}

export const QDlgSendMessage = defineAsyncComponent(() => import('./QDlgSendMessage.vue'))
