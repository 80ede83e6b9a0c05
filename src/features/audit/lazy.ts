/*
 * Loads the audit dialog's component through a dynamic import.
 */
import { lazyDialog } from '@/design-system/lazyDialog'

export const ModalAudit = lazyDialog(() => import('./ModalAudit.vue'))
