import type { Router, RouteLocationRaw } from 'vue-router'
import { isWebsite } from '@/core/build'
import { config } from '@/core/config'
import { holdsSecret } from '@/core/monitoring/masking'
import { giveUp, isPageHeld, leavePage } from './leaving'
import { cleanAddress } from './outsideAddress'
import { isPublicPage, pageAddress, pagePath } from './page'
import { forgetBelongings, hasLostToken } from '@/core/personalData'
import { getI18n, getStore, type SharedStore } from '@/core/sharedInstances'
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

/**
 * For a page whose person isn't signed in any more: it shows nothing from now on, however long the next one takes.
 * Who is signed in instead goes home from the sign-in page. A public page is for everybody, unless its address opens
 * somebody's test result.
 */
export function loadAnew(): void {
  hidePage()
  document.documentElement.inert = true
  giveUp()
  forgetBelongings()
  const address = pagePath() + window.location.search
  replacePage(isPublicPage() && !holdsSecret(address) ? address : signInPage)
}

export const hidePage = (isHidden = true) =>
  void (document.documentElement.style.opacity = isHidden ? '0' : '')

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

/** Where a page leads that has lost its session: the app begins with the login, the website has a page for it. */
export const signInPage = isWebsite ? '/login' : '/'

let isTold = false

/**
 * For a page whose session is over. Who has unsaved words is told so, and can still copy them: what goes on in the
 * background doesn't ask again.
 */
export function leaveForSignIn(address = signInPage, inBackground = false): void {
  if (inBackground && isTold && isPageHeld()) return
  isTold = true
  forgetBelongings()
  leavePage(() => loadPage(address), true)
}

const SESSION_CHECK_PAUSE = 5000

/** While the user works, a click checks at most every 5 s that the session still stands. */
export function startSessionWatch(): void {
  const listen = () => document.addEventListener('checkSession', () => void check(), { once: true })

  async function check() {
    try {
      if (!(await getStore().dispatch('userInfo/getIsLoggedIn', true))) leaveForSignIn(signInPage, true)
    } catch (error) {
      console.error(error)
    }
    setTimeout(listen, SESSION_CHECK_PAUSE)
  }

  listen()
  // On the way down: controls keep many clicks to themselves.
  document.addEventListener('click', () => document.dispatchEvent(new Event('checkSession')), true)
  // After a log-out in another tab. The phone has no tabs, and its payment window may take the session for a while.
  if (isWebsite)
    document.addEventListener('visibilitychange', () => !document.hidden && hasLostToken() && loadAnew())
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
