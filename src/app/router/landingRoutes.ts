import type { RouteRecordRaw } from 'vue-router'
import { landingPages, landingPaths } from '@/features/landingPages'

/** Romanian pages to which mails, search engines and the services menu lead, with the same paths in all languages. */
export const landingRoutes: RouteRecordRaw[] = Object.entries(landingPaths).map(([name, path]) => ({
  path,
  name,
  component: landingPages[name as keyof typeof landingPages],
}))
