import { aboutRoutes } from './about'
import { billingRoutes } from './billing'
import { professionalRoutes } from './professional'
import { qualificationRoutes } from './qualifications'
import { wizardRoutes } from './wizard'

/** What specialists set up for their practice, a file for each tab, and how a client becomes one of them. */
export const routes = [aboutRoutes, professionalRoutes, qualificationRoutes, billingRoutes, wizardRoutes]
