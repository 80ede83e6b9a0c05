import { passTime } from './clock'
import { editorRoutes } from './editor'
import { feedbackRoutes } from './feedback'
import { changeRoutes } from './list/changes'
import { listRoutes } from './list/routes'
import { paperRoutes } from './papers/routes'

/** When one can meet a specialist, and the appointments that come of it. */
export const routes = [listRoutes, changeRoutes, paperRoutes, ...editorRoutes, feedbackRoutes]

export const ticks = [passTime]
