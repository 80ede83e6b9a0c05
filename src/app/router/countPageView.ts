import type { RouteLocationNormalized } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'

/** The tag manager counts a load of the page by itself, but not what the router shows next. */
export function countPageView(to: RouteLocationNormalized, from: RouteLocationNormalized): void {
  if (!from.name) return
  pushDataLayerEvent('virtualPageview', {
    event: 'virtualPageview',
    pageUrl: pathWithoutResult(to),
    pageTitle: to.meta.title ?? to.name,
  })
}

/** The last part of such an address opens somebody's health result. */
const pathWithoutResult = ({ path, params }: RouteLocationNormalized) =>
  params.result ? path.replace(/\/[^/]*\/?$/, '') : path
