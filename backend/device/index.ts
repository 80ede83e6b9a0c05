import { outsidePanel } from './panel'
import { deviceRoutes } from './routes'

/** The phone itself: its registration, the newest version of the app, and what reaches it from outside. */
export const routes = [deviceRoutes]
export const panels = [outsidePanel]
