/** Lets specialists send their invoices to the Romanian tax authority. */
export * from './lazy'
export { default as EInvoiceCard } from './authorisation/EInvoiceCard.vue'
export { default as EInvoiceChip } from './rows/EInvoiceChip.vue'
export { showsEInvoiceChip } from './rows/rowRules'
export { useEInvoiceActions } from './rows/useEInvoiceActions'
