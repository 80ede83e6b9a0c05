import { scaleRoutes } from './routes'

/** Self-assessment; so far only what the homes ask. */
export const routes = [scaleRoutes]
