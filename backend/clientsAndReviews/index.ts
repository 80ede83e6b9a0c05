import { clientRoutes } from './clients'
import { figureRoutes } from './figures'
import { reviewRoutes } from './reviews'

/** A specialist's clients, reviews and statistics. */
export const routes = [clientRoutes, reviewRoutes, figureRoutes]
