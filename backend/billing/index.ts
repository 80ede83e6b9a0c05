import { billingRoutes } from './routes'

/** In whose name invoices and medical papers are made out. */
export const routes = [billingRoutes]
