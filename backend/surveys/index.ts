import { surveyRoutes } from './routes'

/** The satisfaction survey, which asks a user two questions. */
export const routes = [surveyRoutes]
