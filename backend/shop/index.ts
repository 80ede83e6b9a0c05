import { checkoutRoutes } from './checkout'
import { productRoutes } from './routes'

/** The help store's categories and products, and the checkout of subscriptions. */
export const routes = [productRoutes, checkoutRoutes]
