import { messagePanel } from './panel'
import { messageRoutes } from './routes'

/** What clients and specialists write to each other. */
export const routes = [messageRoutes]
export const panels = [messagePanel]
