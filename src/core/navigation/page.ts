import { isWebsite } from '@/core/build'
import '@/core/ssrVariables'

/** The host of the current page, with its port. */
export const pageHost = () =>
  import.meta.env.SSR ? (globalThis.ssrVariables?.appHost ?? '') : window.location.host

export const pageAddress = () =>
  import.meta.env.SSR ? pageProtocol() + pageHost() + pagePath() : window.location.href

export const pagePath = () =>
  import.meta.env.SSR ? (globalThis.ssrVariables?.locationPath ?? '') : window.location.pathname

/**
 * The area for signed-in users to which a path belongs, including the page of a video session. Undefined for public
 * pages.
 */
export const areaAt = (path = pagePath()) =>
  /^\/(customer|provider)(?=\/|-videoconference|$)/.exec(path)?.[1] as 'customer' | 'provider' | undefined

/** Whether this is a page of the public website, outside its signed-in areas. */
export const isPublicPage = () => isWebsite && !areaAt()

/**
 * Whether a path leads to a video session. That is a separate page, so that no other part of the app runs beside it.
 */
export const isVideoPage = (path = pagePath()) => /^\/(customer|provider)-videoconference/.test(path)

/**
 * Whether a path leads to the page where an order is paid by card. This page has no header, no footer and no survey, so
 * that nothing leads away from the payment.
 */
export const isCardPage = (path = pagePath()) => path.includes('/booking/payment')

/**
 * Whether the browser's Back or Forward button has loaded this page, from a URL that contains `part`. The URL may have
 * changed since then, because most links open without loading a new page.
 */
export function isReachedByBack(part = ''): boolean {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  return load?.type === 'back_forward' && load.name.includes(part)
}

/**
 * Whether this page's URL may be a previous user's, because the Back button has loaded it from another of our pages. A
 * tab that the browser had closed and has restored looks as if Back had loaded it, but comes from no page.
 */
export const mayBeOthersUrl = (part?: string) =>
  isReachedByBack(part) && window.navigation?.activation?.from !== null

/** The scheme of the current page with its two slashes, such as "https://". */
export const pageProtocol = () =>
  import.meta.env.SSR ? (globalThis.ssrVariables?.protocol ?? 'https://') : `${window.location.protocol}//`
