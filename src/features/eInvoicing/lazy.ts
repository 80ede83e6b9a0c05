import { lazyDialog } from '@/design-system/lazyDialog'

/** A dialog with the history of an e-invoice at the tax authority's service. */
export const EInvoiceAuditModal = lazyDialog(() => import('./rows/EInvoiceAuditModal.vue'))

export const ModalEinvoiceAuth = lazyDialog(() => import('./authorisation/ModalEinvoiceAuth.vue'))

export const eInvoicingScreens = {
  AccountantAuth: () => import('./accountant/AccountantAuth.vue'),
}
