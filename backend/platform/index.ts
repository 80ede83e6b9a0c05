import { platformRoutes } from './routes'

/** The app's public settings, and the requests that serve analytics. */
export const routes = [platformRoutes]
