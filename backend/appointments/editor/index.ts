import { newTimeRoutes } from './newTimes'
import { savingRoutes } from './saving'
import { settingsRoutes } from './settings'

/** How appointments are made and moved. */
export const editorRoutes = [settingsRoutes, savingRoutes, newTimeRoutes]
