import { walletRoutes } from './routes'

/** The credits that a person can pay with. */
export const routes = [walletRoutes]
