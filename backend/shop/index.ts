import { checkoutRoutes } from './checkout'
import { productRoutes } from './routes'

/** The help store's categories and topics, and the subscriptions' checkout. */
export const routes = [productRoutes, checkoutRoutes]
