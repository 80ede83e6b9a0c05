import { outsidePanel } from './panel'
import { deviceRoutes } from './routes'

/** The phone's registration for push notices, updates of the app, and simulated events such as a tapped notice. */
export const routes = [deviceRoutes]
export const panels = [outsidePanel]
