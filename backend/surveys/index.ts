import { surveyRoutes } from './routes'

/** How satisfied somebody was, in two questions. */
export const routes = [surveyRoutes]
