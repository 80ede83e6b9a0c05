import { campaignRoutes } from './campaigns'
import { claimPanel } from './claims/panel'
import { claimRoutes } from './claims/routes'
import { benefitRoutes } from './routes'

/** What employers and partners pay for their people. */
export const routes = [benefitRoutes, claimRoutes, campaignRoutes]
export const panels = [claimPanel]
