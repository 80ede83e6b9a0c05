import { documentRoutes } from './documentRoutes'
import { healthRoutes } from './routes'
import { settingsRoutes } from './settings'

/** Clients' health data, journals and settings, and the documents in the profiles of clients and specialists. */
export const routes = [healthRoutes, settingsRoutes, documentRoutes]
