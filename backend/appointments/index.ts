import { appointmentRoutes } from './routes'

/** When one can meet a specialist, and what that costs. */
export const routes = [appointmentRoutes]
