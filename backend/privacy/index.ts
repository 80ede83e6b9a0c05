import { privacyRoutes } from './routes'

/** Exports a person's data and deletes accounts. This folder imports from most others, so they mustn't import it. */
export const routes = [privacyRoutes]
