import { mapRoutes } from './routes'

/** Stands for the maps service: its pictures and its script. */
export const routes = [mapRoutes]
