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

/** The wizard that turns a client into a specialist, and the settings of a practice, with one file for each tab. */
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
