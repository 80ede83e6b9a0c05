/** The pages that list invoices, and the dialog in which specialists write an invoice by hand. */
export * from './lazy'
