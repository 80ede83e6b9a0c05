import { outsidePanel } from './panel'
import { deviceRoutes } from './routes'

/** Push notifications and updates for the phone app. */
export const routes = [deviceRoutes]
/** Buttons on the developer page `/_local`. They simulate phone events, such as a lost connection. */
export const panels = [outsidePanel]
