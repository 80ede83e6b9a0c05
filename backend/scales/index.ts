import { scaleRoutes } from './routes'

/** Self-assessment: nine tests, and what people answered. */
export const routes = [scaleRoutes]
