import { matchingRoutes } from './routes'

/** Questions that lead a client to a specialist, or from a symptom to a possible condition. */
export const routes = [matchingRoutes]
