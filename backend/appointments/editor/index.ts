import { feedbackRoutes } from './feedback'
import { newTimeRoutes } from './newTimes'
import { savingRoutes } from './saving'
import { settingsRoutes } from './settings'

/** How appointments are made, moved and judged. */
export const editorRoutes = [settingsRoutes, savingRoutes, newTimeRoutes, feedbackRoutes]
