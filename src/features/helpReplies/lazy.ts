import { defineAsyncComponent } from 'vue'

export const QDlgNotifications = defineAsyncComponent(() => import('./QDlgNotifications.vue'))
export const QDlgReply = defineAsyncComponent(() => import('./QDlgReply.vue'))
