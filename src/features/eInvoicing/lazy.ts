import { lazyDialog } from '@/design-system/lazyDialog'

/** The steps of one e-invoice at the service. */
export const EInvoiceAuditModal = lazyDialog(() => import('./rows/EInvoiceAuditModal.vue'))

export const ModalEinvoiceAuth = lazyDialog(() => import('./authorisation/ModalEinvoiceAuth.vue'))

export const eInvoicingScreens = {
  AccountantAuth: () => import('./accountant/AccountantAuth.vue'),
}
