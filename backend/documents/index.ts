import { documentRoutes } from './routes'

/** Stored files, which the app downloads by their ids. */
export const routes = [documentRoutes]
