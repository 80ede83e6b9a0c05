/*
 * Gathers the blog's routes into a list with one entry.
 */
import { blogRoutes } from './routes'

export const routes = [blogRoutes]
