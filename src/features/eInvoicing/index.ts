/** E-invoices at the Romanian tax authority: their status and actions in lists of invoices, and the authorisation. */
export * from './lazy'
export { default as EInvoiceCard } from './authorisation/EInvoiceCard.vue'
export { default as EInvoiceChip } from './rows/EInvoiceChip.vue'
export { showsEInvoiceChip, type EInvoiceRow } from './rows/rowRules'
export { useEInvoiceActions } from './rows/useEInvoiceActions'
