import { helpCenterRoutes } from './helpCenter'
import { newsletterRoutes } from './newsletter'

/** The newsletter and the help centre. */
export const routes = [newsletterRoutes, helpCenterRoutes]
