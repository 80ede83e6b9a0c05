import { authorisationRoutes } from './authorisation'
import { sendingRoutes } from './sending'
import { taxServiceRoutes } from './taxService'

/** The national e-invoicing service: a specialist's authorisation, and the invoices that are sent with it. */
export const routes = [authorisationRoutes, taxServiceRoutes, sendingRoutes]
