/** The details from which a client's invoices are made out. */
export { default as BillingInfo } from './BillingInfo.vue'
export { default as AddressFields } from './AddressFields.vue'
