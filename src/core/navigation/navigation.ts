import type { Router, RouteLocationRaw } from 'vue-router'
import { isWebsite } from '@/core/build'
import { config } from '@/core/config'
import { leavePage } from './leaving'
import { cleanUrl } from './cleanUrl'
import { isPublicPage, pageAddress, pagePath } from './page'
import { getI18n, type SharedStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'

/**
 * Loads another page, unless the user chooses to stay because of unsaved text. Use the functions of this file instead
 * of setting `window.location`.
 */
export function loadPage(address: string): void {
  if (!isPageAddress(address)) return
  if (import.meta.env.SSR) globalThis.ssrVariables!.location = cleanUrl(address)
  else leavePage(() => window.location.assign(cleanUrl(address)))
}

/** Like `loadPage`, but the new page replaces the current one in the browser's history. */
export function replacePage(address: string): void {
  if (isPageAddress(address)) leavePage(() => window.location.replace(cleanUrl(address)))
}

/** Whether a page can be loaded now. Offline, the user would land on the browser's own error page. */
export const isReachable = (path: string) =>
  fetch(path, { method: 'HEAD', signal: AbortSignal.timeout(5000) }).then(
    ({ ok }) => ok,
    () => false,
  )

/** Loads the current page again if it can be reached, unless the user chooses to stay because of unsaved text. */
export async function reloadPage(): Promise<void> {
  if (await isReachable(window.location.href)) leavePage(() => window.location.reload())
}

/** Opens a URL in a new window. The phone app downloads documents instead. */
export function openWindow(address: string): void {
  if (isPageAddress(address)) window.open(cleanUrl(address), '_blank', 'noopener')
}

/** Starts a phone call to a "tel:" address. The current page stays open. */
export function startCall(address: string): void {
  if (address.startsWith('tel:')) window.location.assign(address)
}

/**
 * Checks an address from outside before it is used as an `href`. The check can't be left to the link's click handler,
 * because a long press or a click with the middle button doesn't call it.
 */
export const linkAddress = (address?: string) =>
  address && isPageAddress(address) ? cleanUrl(address) : undefined

/** Accepts our own paths and http or https URLs. Anything else, such as "javascript:…", could run a script. */
function isPageAddress(address: string): boolean {
  try {
    const { protocol } = new URL(address, pageAddress())
    return ['http:', 'https:', new URL(pageAddress()).protocol].includes(protocol)
  } catch {
    return false
  }
}

export interface RoleFlags {
  isAdmin?: boolean
  isProvider?: boolean
  isCorporateAdmin?: boolean
}

/**
 * Loads the home page for the user's role or, without one, for the role that was used last. `suffix` is added to the
 * path, for example a query.
 */
export function goToRoleHome(role?: RoleFlags | null, suffix = ''): void {
  loadPage(chooseRoleHome(role) + suffix)
}

/** Returns the path of the home page for a role, and stores this role as the last one used. */
export function chooseRoleHome(role?: RoleFlags | null): string {
  const area = areaOf(role)
  getLocalStorage().setItem('userRole', area)
  return `/${area}`
}

/** The role flags that were stored at the last login. Undefined if there are none. */
export const storedRole = () => getLocalStorage().getJson<RoleFlags | null>('role')

export function areaOf(role?: RoleFlags | null): 'customer' | 'provider' {
  const isProvider = role
    ? role.isAdmin || role.isProvider || role.isCorporateAdmin
    : getLocalStorage().getItem('userRole') === 'provider'
  return isProvider ? 'provider' : 'customer'
}

const areas: Record<string, string> = { cust: 'customer', prov: 'provider' }

/** Loads a path in the area of a role ("cust" or "prov"). A full URL is loaded as it is. */
export function navigateForRole(role: string | undefined, path: string): void {
  loadPage(
    path.includes('://') ? path : `/${areas[role ?? ''] ?? role ?? ''}/${path}`.replace(/\/{2,}/g, '/'),
  )
}

/** The start of the path for pages that exist in the clients' area as well as on the public website. */
export const sharedPages = () => (isPublicPage() ? `/${getI18n().locale.value}` : '/customer')

/** Opens a page of the public website. On the website itself, a router can open it without loading a new page. */
export function goToWebsite(path: string, router?: Router, route?: RouteLocationRaw): void {
  if (isWebsite && router) void router.push(route ?? path)
  else loadPage(config.WEBSITE_BASE_PATH + path.replace(/^\/*/, '/'))
}

/** The props of a link to a tab of a specialist's profile. */
export function specialistProfileLink(slug: string, tab = 'overview') {
  return { to: { name: 'specProfile', params: { pemixUrl: slug }, hash: `#${tab}` } }
}

export function canonicalUrl(withoutFinalSlash = false): string {
  const address = config.WEBSITE_BASE_PATH + pagePath()
  return withoutFinalSlash ? address.replace(/\/$/, '') : address
}

export type CanonicalPaths = Record<string, string>

/**
 * Stores the path of this page in each language, for the language menu and for search engines. Each of the `keys` adds
 * a translated part to the path, such as "/tests" for "urls.tests".
 */
export function setCanonicalPaths(store: SharedStore, paths: CanonicalPaths = {}, keys: string[] = []): void {
  const { availableLocales, t } = getI18n()
  const ending = (locale: string) => keys.map((key) => `/${t(key, {}, { locale })}`).join('')
  const extended = keys.length
    ? Object.fromEntries(availableLocales.map((locale) => [locale, (paths[locale] ?? '') + ending(locale)]))
    : {}
  store.commit('pageMeta/updateCanonicalData', { ...paths, ...extended })
}
