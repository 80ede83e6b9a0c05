import { documentRoutes } from './routes'

/** The files that the app downloads. */
export const routes = [documentRoutes]
