import { reverseGivenUp } from './appointmentInvoices'
import { documentRoutes } from './documents/routes'
import { appointmentListRoutes } from './lists/appointments'
import { platformListRoutes } from './lists/platform'
import { saleListRoutes } from './lists/sales'
import { invoicedClientRoutes } from './manual/clients'
import { manualInvoiceRoutes } from './manual/routes'
import { moneyBackRoutes } from './moneyBack'
import './seed'

/** The routes for invoices, and for the lists and documents that are made from them. */
export const routes = [
  appointmentListRoutes,
  saleListRoutes,
  platformListRoutes,
  documentRoutes,
  moneyBackRoutes,
  invoicedClientRoutes,
  manualInvoiceRoutes,
]

export const ticks = [reverseGivenUp]
