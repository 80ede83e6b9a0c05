import { formListRoutes } from './formLists'
import { catalogRoutes } from './routes'

/** The fixed lists that forms and filters choose from. */
export const routes = [catalogRoutes, formListRoutes]
