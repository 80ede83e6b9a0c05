import { mapRoutes } from './routes'

/** Stands for the maps service's pictures. */
export const routes = [mapRoutes]
