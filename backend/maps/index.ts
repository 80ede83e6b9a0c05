import { mapRoutes } from './routes'

/** A stand-in for the maps service: its pictures and its script. */
export const routes = [mapRoutes]
