import { contactRoutes } from './contact'
import { downloadLinkRoutes } from './downloadLink'
import { giftRoutes } from './gifts'
import { outsideRoutes } from './outsidePages'
import { landingPanel } from './panel'
import { partnerPanel } from './partnerPanel'

/** Routes for the public website. `outsideRoutes` are demo pages that open instead of other websites. */
export const routes = [contactRoutes, downloadLinkRoutes, giftRoutes, outsideRoutes]
export const panels = [partnerPanel, landingPanel]
