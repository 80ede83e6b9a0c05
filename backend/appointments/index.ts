import { passTime } from './clock'
import { editorRoutes } from './editor'
import { feedbackRoutes } from './feedback'
import { changeRoutes } from './list/changes'
import { listRoutes } from './list/routes'
import { paperRoutes } from './papers/routes'

/** Lists of appointments, changes to them, their notes and documents, and feedback after a session. */
export const routes = [listRoutes, changeRoutes, paperRoutes, ...editorRoutes, feedbackRoutes]

export const ticks = [passTime]
