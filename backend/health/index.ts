import { documentRoutes } from './documentRoutes'
import { healthRoutes } from './routes'
import { settingsRoutes } from './settings'

/** What a client keeps in her profile and her journal, and the documents of both roles' profiles. */
export const routes = [healthRoutes, settingsRoutes, documentRoutes]
