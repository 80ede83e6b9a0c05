import { videoTestPanel } from './panel'
import { videoTestRoutes } from './routes'

/** The network test, with which users check whether their connection is good enough for a video call. */
export const routes = [videoTestRoutes]
export const panels = [videoTestPanel]
