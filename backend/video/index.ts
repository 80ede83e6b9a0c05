import { happeningRoutes } from './simulatedEvents'
import { heartbeatRoutes } from './heartbeat'
import { videoPanel } from './panel'
import { roomRoutes } from './room'
import { videoRoutes } from './routes'
import { endOverdueSessions } from './rules'

/** Who may join a video session, the session's heartbeat and end, and a stand-in for the video service. */
export const routes = [videoRoutes, heartbeatRoutes, roomRoutes, happeningRoutes]
export const panels = [videoPanel]
export const ticks = [endOverdueSessions]
