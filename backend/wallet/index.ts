import { walletRoutes } from './routes'

/** The credits and the kept card that a person can pay with. */
export const routes = [walletRoutes]
