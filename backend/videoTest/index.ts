import { videoTestPanel } from './panel'
import { videoTestRoutes } from './routes'

/** The session in which somebody tries whether the connection carries a video call. */
export const routes = [videoTestRoutes]
export const panels = [videoTestPanel]
