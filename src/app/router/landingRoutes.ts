import type { RouteRecordRaw } from 'vue-router'
import { landingPages, landingPaths } from '@/features/landingPages'

/** The paths of the landing pages are the same in all languages. */
export const landingRoutes: RouteRecordRaw[] = Object.entries(landingPaths).map(([name, path]) => ({
  path,
  name,
  component: landingPages[name as keyof typeof landingPages],
}))
