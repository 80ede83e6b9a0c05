import { helpCenterRoutes } from './helpCenter'
import { newsletterRoutes } from './newsletter'
import { postRoutes } from './posts'

/** What there is to read. */
export const routes = [postRoutes, newsletterRoutes, helpCenterRoutes]
