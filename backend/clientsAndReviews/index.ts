/*
 * Gathers the routes for clients, reviews and figures in one list.
 */
import { clientRoutes } from './clients'
import { figureRoutes } from './figures'
import { reviewRoutes } from './reviews'

export const routes = [clientRoutes, reviewRoutes, figureRoutes]
