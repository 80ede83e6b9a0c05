import { messagePanel } from './panel'
import { messageRoutes } from './routes'

/** The chat between clients and specialists. */
export const routes = [messageRoutes]
export const panels = [messagePanel]
