import { matchingRoutes } from './routes'

/** The questions that lead to a specialist, or from a symptom to a condition. */
export const routes = [matchingRoutes]
