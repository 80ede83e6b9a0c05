import { claimPanel } from './claims/panel'
import { claimRoutes } from './claims/routes'

/** What employers and partners pay for their people. */
export const routes = [claimRoutes]
export const panels = [claimPanel]
