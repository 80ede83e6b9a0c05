import { platformRoutes } from './routes'

/** Sends the app its public settings, and tells its analytics whether the user is signed in. */
export const routes = [platformRoutes]
