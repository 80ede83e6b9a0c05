/*
 * Gathers the routes for the newsletter and the blog's help centre.
 */
import { helpCenterRoutes } from './helpCenter'
import { newsletterRoutes } from './newsletter'

export const routes = [newsletterRoutes, helpCenterRoutes]
