import { catalogueRoutes } from './catalogues'
import { medicalFileRoutes } from './medicalFile'
import { consultationRoutes } from './routes'
import { sheetRoutes } from './sheets'

/** What doctors write down and prescribe, and the files in which both parties find it again. */
export const routes = [consultationRoutes, catalogueRoutes, sheetRoutes, medicalFileRoutes]
