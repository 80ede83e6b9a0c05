import type { Router, RouteLocationRaw } from 'vue-router'
import { isWebsite } from '@/core/build'
import { config } from '@/core/config'
import { leavePage } from './leaving'
import { cleanAddress } from './outsideAddress'
import { isPublicPage, pageAddress, pagePath } from './page'
import { getI18n, type SharedStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'

/** Leaves the page for another, unless the user stays for unsaved words. Only in this file the location is set. */
export function loadPage(address: string): void {
  if (!isPageAddress(address)) return
  if (import.meta.env.SSR) globalThis.ssrVariables!.location = cleanAddress(address)
  else leavePage(() => window.location.assign(cleanAddress(address)))
}

/** As `loadPage`, without a way back. */
export function replacePage(address: string): void {
  if (isPageAddress(address)) leavePage(() => window.location.replace(cleanAddress(address)))
}

/** Opens an address in a new window; on the phone, documents are downloaded instead. */
export function openWindow(address: string): void {
  if (isPageAddress(address)) window.open(cleanAddress(address), '_blank', 'noopener')
}

/** Hands a "tel:" address to the phone; the page stays. */
export function startCall(address: string): void {
  if (address.startsWith('tel:')) window.location.assign(address)
}

/** For an `href` from outside: a long press or the middle button follows it past the link's own handler. */
export const linkAddress = (address?: string) =>
  address && isPageAddress(address) ? cleanAddress(address) : undefined

/** Our own paths, and addresses of the web: nothing that would run as a script. */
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

/** Loads the home of the user's role, or of the last one used; `suffix` is the rest of the path, a query or a hash. */
export function goToRoleHome(role?: RoleFlags | null, suffix = ''): void {
  loadPage(chooseRoleHome(role) + suffix)
}

/** The path of that home. Its area counts as the last one used from now on. */
export function chooseRoleHome(role?: RoleFlags | null): string {
  const area = areaOf(role)
  getLocalStorage().setItem('userRole', area)
  return `/${area}`
}

/** The role flags of the last login; undefined when there are none to read. */
export function storedRole(): RoleFlags | null | undefined {
  try {
    return JSON.parse(getLocalStorage().getItem('role') ?? '')
  } catch {
    return undefined
  }
}

export function areaOf(role?: RoleFlags | null): 'customer' | 'provider' {
  const isProvider = role
    ? role.isAdmin || role.isProvider || role.isCorporateAdmin
    : getLocalStorage().getItem('userRole') === 'provider'
  return isProvider ? 'provider' : 'customer'
}

const areas: Record<string, string> = { cust: 'customer', prov: 'provider' }

/** Loads a path of a role's area, or a full address as it is. */
export function navigateForRole(role: string | undefined, path: string): void {
  loadPage(
    path.includes('://') ? path : `/${areas[role ?? ''] ?? role ?? ''}/${path}`.replace(/\/{2,}/g, '/'),
  )
}

/** Where the pages begin that the clients' area and the public website share. */
export const sharedPages = () => (isPublicPage() ? `/${getI18n().locale.value}` : '/customer')

/** Loads a page of the public website. The website itself stays in its router when it is given one. */
export function goToWebsite(path: string, router?: Router, route?: RouteLocationRaw): void {
  if (isWebsite && router) void router.push(route ?? path)
  else loadPage(config.WEBSITE_BASE_PATH + path.replace(/^\/*/, '/'))
}

/** The link record of a specialist's profile, opened at one of its tabs. */
export function specialistProfileLink(slug: string, tab = 'overview') {
  return { to: { name: 'specProfile', params: { pemixUrl: slug }, hash: `#${tab}` } }
}

/** The address under which search engines know this page. */
export function canonicalUrl(withoutFinalSlash = false): string {
  const address = config.WEBSITE_BASE_PATH + pagePath()
  return withoutFinalSlash ? address.replace(/\/$/, '') : address
}

export type CanonicalPaths = Record<string, string>

/** Publishes the page's path in each language: the given paths, each followed by the texts of the keys. */
export function setCanonicalPaths(store: SharedStore, paths: CanonicalPaths = {}, keys: string[] = []): void {
  const { availableLocales, t } = getI18n()
  const ending = (locale: string) => keys.map((key) => `/${t(key, {}, { locale })}`).join('')
  const extended = keys.length
    ? Object.fromEntries(availableLocales.map((locale) => [locale, (paths[locale] ?? '') + ending(locale)]))
    : {}
  store.commit('pageMeta/updateCanonicalData', { ...paths, ...extended })
}
