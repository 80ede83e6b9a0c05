import { contactRoutes } from './contact'
import { downloadLinkRoutes } from './downloadLink'
import { giftRoutes } from './gifts'
import { outsideRoutes } from './outsidePages'
import { landingPanel } from './panel'
import { partnerPanel } from './partnerPanel'

/** What the public website's own pages ask for, and the pages outside to which they lead. */
export const routes = [contactRoutes, downloadLinkRoutes, giftRoutes, outsideRoutes]
export const panels = [partnerPanel, landingPanel]
