import { aboutRoutes } from './about'
import { availabilityRoutes } from './availability'
import { billingRoutes } from './billing'
import { premiumRoutes } from './premium'
import { priceRoutes } from './prices'
import { professionalRoutes } from './professional'
import { qualificationRoutes } from './qualifications'
import { settingsRoutes } from './settings'
import { storeRoutes } from './store'
import { validationPanel, validationRoutes } from './validation'
import { wizardRoutes } from './wizard'

/** What specialists set up for their practice, a file for each tab, and how a client becomes one of them. */
export const routes = [
  aboutRoutes,
  professionalRoutes,
  qualificationRoutes,
  billingRoutes,
  priceRoutes,
  availabilityRoutes,
  settingsRoutes,
  storeRoutes,
  premiumRoutes,
  wizardRoutes,
  validationRoutes,
]

export const panels = [validationPanel]
