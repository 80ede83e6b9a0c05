/** The form for the details on a client's invoices, such as the name and the address. */
export { default as BillingInfo } from './BillingInfo.vue'
export { default as AddressFields } from './AddressFields.vue'
