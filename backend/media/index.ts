import { libraryRoutes } from './libraryRoutes'
import { playerRoutes } from './player/routes'
import { viewingRoutes } from './viewingRoutes'

/** Podcasts, videos and exercises, their player, and how far each user has played them. */
export const routes = [viewingRoutes, libraryRoutes, playerRoutes]
