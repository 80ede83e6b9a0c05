/** The national e-invoicing service: what the invoice lists show of it, and the specialist's authorisation. */
export * from './lazy'
export { default as EInvoiceCard } from './authorisation/EInvoiceCard.vue'
export { default as EInvoiceChip } from './rows/EInvoiceChip.vue'
export { showsEInvoiceChip, type EInvoiceRow } from './rows/rowRules'
export { useEInvoiceActions } from './rows/useEInvoiceActions'
