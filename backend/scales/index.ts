import { scaleRoutes } from './routes'

/** Nine self-assessment tests, which the code calls scales, and people's answers. */
export const routes = [scaleRoutes]
