import { matchingRoutes } from './routes'

/** Routes for the questions that help clients to find a specialist, or a condition that fits their symptoms. */
export const routes = [matchingRoutes]
