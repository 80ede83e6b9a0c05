/*
 * Defers each dialog's code to a dynamic import instead of a static one.
 */
import { lazyDialog } from '@/design-system/lazyDialog'

export const QDlgNotifications = lazyDialog(() => import('./QDlgNotifications.vue'))
export const QDlgReply = lazyDialog(() => import('./QDlgReply.vue'))
