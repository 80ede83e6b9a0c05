import { libraryRoutes } from './libraryRoutes'
import { playerRoutes } from './player/routes'
import { viewingRoutes } from './viewingRoutes'

/** What there is to listen to and to watch. */
export const routes = [viewingRoutes, libraryRoutes, playerRoutes]
