import type { RouteRecordRaw } from 'vue-router'
import { landingPages, landingPaths } from '@/features/landingPages'

/**
 * Landing pages in Romanian, for links from e-mails, search engines and the services menu. Their paths are the same in
 * all languages.
 */
export const landingRoutes: RouteRecordRaw[] = Object.entries(landingPaths).map(([name, path]) => ({
  path,
  name,
  component: landingPages[name as keyof typeof landingPages],
}))
