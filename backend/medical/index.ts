import { catalogueRoutes } from './catalogues'
import { medicalFileRoutes } from './medicalFile'
import { consultationRoutes } from './routes'
import { sheetRoutes } from './sheets'

/** Doctors' notes and prescriptions, and the medical files in which clients and doctors find them. */
export const routes = [consultationRoutes, catalogueRoutes, sheetRoutes, medicalFileRoutes]
