import { privacyRoutes } from './routes'

/** Exports a person's data and deletes accounts. It reads the records of all other folders, so none may import it. */
export const routes = [privacyRoutes]
