import { campaignRoutes } from './campaigns'
import { claimPanel } from './claims/panel'
import { claimRoutes } from './claims/routes'
import { benefitRoutes } from './routes'

/** Sessions and credit that employers and partners pay for. */
export const routes = [benefitRoutes, claimRoutes, campaignRoutes]
export const panels = [claimPanel]
