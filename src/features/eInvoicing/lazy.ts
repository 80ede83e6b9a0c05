import { defineAsyncComponent } from 'vue'

/** The steps of one e-invoice at the service. */
export const EInvoiceAuditModal = defineAsyncComponent(() => import('./rows/EInvoiceAuditModal.vue'))

export const ModalEinvoiceAuth = defineAsyncComponent(() => import('./authorisation/ModalEinvoiceAuth.vue'))

export const eInvoicingScreens = {
  AccountantAuth: () => import('./accountant/AccountantAuth.vue'),
}
