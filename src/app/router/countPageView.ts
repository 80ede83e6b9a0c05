import type { RouteLocationNormalized } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'

/** Reports a page view to the tag manager. It counts page loads by itself, but not the router's navigations. */
export function countPageView(to: RouteLocationNormalized, from: RouteLocationNormalized): void {
  if (!from.name) return
  pushDataLayerEvent('virtualPageview', {
    event: 'virtualPageview',
    pageUrl: pathWithoutResult(to),
    pageTitle: to.meta.title ?? to.name,
  })
}

/** Leaves out the last part of a test result's address, since anybody could open the result with it. */
const pathWithoutResult = ({ path, params }: RouteLocationNormalized) =>
  params.result ? path.replace(/\/[^/]*\/?$/, '') : path
