import { billingRoutes } from './routes'

/** Clients' billing details for invoices, and the person for whom medical documents are issued. */
export const routes = [billingRoutes]
