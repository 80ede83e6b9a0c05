import { moneyRoutes } from './routes'

/** Credits; nobody has any yet. */
export const routes = [moneyRoutes]
