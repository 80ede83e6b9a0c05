/** The form for the details that appear on a client's invoices. */
export { default as BillingInfo } from './BillingInfo.vue'
export { default as AddressFields } from './AddressFields.vue'
