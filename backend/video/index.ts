import { happeningRoutes } from './simulatedEvents'
import { heartbeatRoutes } from './heartbeat'
import { videoPanel } from './panel'
import { roomRoutes } from './room'
import { videoRoutes } from './routes'
import { endOverdueSessions } from './rules'

/** Lets users join and end video sessions, and simulates the video service. */
export const routes = [videoRoutes, heartbeatRoutes, roomRoutes, happeningRoutes]
export const panels = [videoPanel]
export const ticks = [endOverdueSessions]
