/** All lists of invoices, and those that a specialist writes by hand. */
export * from './lazy'
