import { defineAsyncComponent } from 'vue'

/** Who changed what, and when: of an appointment, an order, a client or an account. */
export const ModalAudit = defineAsyncComponent(() => import('./ModalAudit.vue'))
