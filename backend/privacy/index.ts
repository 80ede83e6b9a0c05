import { privacyRoutes } from './routes'

/** Exports a person's data and deletes accounts. It imports from most folders, so these mustn't import from it. */
export const routes = [privacyRoutes]
