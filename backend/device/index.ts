import { outsidePanel } from './panel'
import { deviceRoutes } from './routes'

/** Push notifications and updates for the phone app. The panel simulates phone events, such as a lost connection. */
export const routes = [deviceRoutes]
export const panels = [outsidePanel]
