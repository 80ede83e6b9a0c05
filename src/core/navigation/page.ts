import { isWebsite } from '@/core/build'
import '@/core/ssrVariables'

/** The page's host, port included. */
export const pageHost = () =>
  import.meta.env.SSR ? (globalThis.ssrVariables?.appHost ?? '') : window.location.host

/** Against which a relative address is read. */
export const pageAddress = () =>
  import.meta.env.SSR ? pageProtocol() + pageHost() + pagePath() : window.location.href

export const pagePath = () =>
  import.meta.env.SSR ? (globalThis.ssrVariables?.locationPath ?? '') : window.location.pathname

/** The area of the signed-in that a path belongs to; a video session's page is part of one. None for public pages. */
export const areaAt = (path = pagePath()) =>
  /^\/(customer|provider)(?=\/|-videoconference|$)/.exec(path)?.[1] as 'customer' | 'provider' | undefined

/** Whether this is a page of the public website, outside its signed-in areas. */
export const isPublicPage = () => isWebsite && !areaAt()

/** The video session is a page of its own, so that nothing else of the app runs beside it. */
export const isVideoPage = (path = pagePath()) => /^\/(customer|provider)-videoconference/.test(path)

/** The card page is opened for one order, in a window over the app: nothing may lead away from it or cover it. */
export const isCardPage = (path = pagePath()) => path.includes('/booking/payment')

/** Whether Back has loaded this page. It can be one that the last person has left. */
export function isReachedByBack(): boolean {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  return load?.type === 'back_forward'
}

/** The page's scheme with its two slashes, such as "https://". */
export const pageProtocol = () =>
  import.meta.env.SSR ? (globalThis.ssrVariables?.protocol ?? 'https://') : `${window.location.protocol}//`
