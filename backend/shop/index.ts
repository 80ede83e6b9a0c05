import { productRoutes } from './routes'

/** The topics of the help store; so far only those that a match recommends. */
export const routes = [productRoutes]
