import { clientRoutes } from './clients'
import { figureRoutes } from './figures'
import { reviewRoutes } from './reviews'

/** A specialist's desk: the clients, their reviews, and the figures of the practice. */
export const routes = [clientRoutes, reviewRoutes, figureRoutes]
