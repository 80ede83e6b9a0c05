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

/** The settings of a specialist's practice, one file a tab, and the wizard that turns a client into a specialist. */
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
