/*
 * Gathers the editor's route groups into the list that `backend/appointments` registers.
 */
import { newTimeRoutes } from './newTimes'
import { savingRoutes } from './saving'
import { settingsRoutes } from './settings'

export const editorRoutes = [settingsRoutes, savingRoutes, newTimeRoutes]
