import { editorRoutes } from './editor'
import { changeRoutes } from './list/changes'
import { passTime } from './list/clock'
import { paperRoutes } from './list/paperRoutes'
import { listRoutes } from './list/routes'

/** When one can meet a specialist, and the appointments that come of it. */
export const routes = [listRoutes, changeRoutes, paperRoutes, ...editorRoutes]

export const ticks = [passTime]
