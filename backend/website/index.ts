import { contactRoutes } from './contact'
import { downloadLinkRoutes } from './downloadLink'
import { giftRoutes } from './gifts'
import { outsideRoutes } from './outsidePages'
import { landingPanel } from './panel'
import { partnerPanel } from './partnerPanel'

/** Requests that only the public website makes, and stand-ins for the pages of other sites that it links to. */
export const routes = [contactRoutes, downloadLinkRoutes, giftRoutes, outsideRoutes]
export const panels = [partnerPanel, landingPanel]
