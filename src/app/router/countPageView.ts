import type { RouteLocationNormalized } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'

/** Reports the router's navigations as page views to the tag manager, which by itself only counts page loads. */
export function countPageView(to: RouteLocationNormalized, from: RouteLocationNormalized): void {
  if (!from.name) return
  pushDataLayerEvent('virtualPageview', {
    event: 'virtualPageview',
    pageUrl: pathWithoutResult(to),
    pageTitle: to.meta.title ?? to.name,
  })
}

/** Removes the last part from the path of a self-assessment's result, since anybody could open the result with it. */
const pathWithoutResult = ({ path, params }: RouteLocationNormalized) =>
  params.result ? path.replace(/\/[^/]*\/?$/, '') : path
