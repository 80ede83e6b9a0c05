import { platformRoutes } from './routes'

/** The platform's own settings, and what it counts of its visits. */
export const routes = [platformRoutes]
