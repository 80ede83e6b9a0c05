import { lazyDialog } from '@/design-system/lazyDialog'

/** Who changed what, and when: of an appointment, an order, a client or an account. */
export const ModalAudit = lazyDialog(() => import('./ModalAudit.vue'))
