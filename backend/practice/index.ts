import { wizardRoutes } from './wizard'

/** What specialists set up for their practice, a file for each tab, and how a client becomes one of them. */
export const routes = [wizardRoutes]
