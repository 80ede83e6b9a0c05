import { helpRequestPanel, panelRoutes } from './panel'
import { progressRoutes } from './progress'
import { helpRequestRoutes } from './routes'
import { advanceRequests } from './rules'

/** A client describes a problem once, and the request is sent to more specialists each minute. */
export const routes = [progressRoutes, helpRequestRoutes, panelRoutes]
export const panels = [helpRequestPanel]
export const ticks = [advanceRequests]
