import { useRouter, type Router } from 'vue-router'
import { isSameOrigin } from '@/core/requests/addresses'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { maskAddress } from '@/core/monitoring/masking'
import { loadPage, replacePage } from '@/core/navigation/navigation'
import { cleanUrl, cleanLink } from '@/core/navigation/cleanUrl'
import { hasScreen, hasSignedInScreen } from '@/core/navigation/hasScreen'
import { usePemixAnalytics, type CampaignTracker } from '@/core/analytics/pemixAnalytics'
import { parseQueryString } from '@/core/query'
import { settings } from '@/core/settings'
import { getI18n, getStore } from '@/core/sharedInstances'
import { signedInPath, withQueryText } from '@/core/navigation/signedInPath'
import { isSupported } from '@/i18n/locales'
import { onDeepLink, type DeepLinkEvent } from '@/plugins/deepLinks'
import { authRoutes } from '../router/signInRoutes'
import { openInAppBrowser } from './inAppBrowser'

/** Opens the right screen for every link that the phone passes to the app. */
export function handleDeepLinks(): void {
  const tracker = usePemixAnalytics()
  const router = useRouter()
  onDeepLink((link) => void followLink(link, router, tracker).catch(console.error))
}

export async function followLink(
  given: DeepLinkEvent,
  router: Router,
  tracker: CampaignTracker,
): Promise<void> {
  const link = { ...given, url: cleanUrl(given.url), ...cleanLink(given) }
  const [, area = '', page] = link.path.split('/')
  if (area === 'rest' && page === 'activateAccount') return activateAccount(link, router, tracker)
  if (!isArea(area) && !isSupported(area.toLowerCase())) return openForeignLink(link)

  const isLoggedIn = await isStillLoggedIn()
  saveCampaign(link, tracker)
  if (isLoggedIn) openSignedIn(link, router)
  else openSignedOut(link, router)
}

/** Activates an account in the in-app browser. Afterwards, a user who is signed in finds the home page. */
async function activateAccount(link: DeepLinkEvent, router: Router, tracker: CampaignTracker): Promise<void> {
  openInAppBrowser(link.url)
  const isLoggedIn = await isStillLoggedIn()
  saveCampaign(link, tracker)
  if (isLoggedIn) openSignedIn({ ...link, path: '/customer' }, router)
}

/** Checks a remembered session again, because it may have ended. If this check fails, the session counts as valid. */
async function isStillLoggedIn(): Promise<boolean> {
  const { dispatch } = getStore()
  // After a log-out without a connection, the back end still has the session. So the remembered "false" isn't checked.
  if (!(await dispatch('userInfo/getIsLoggedIn'))) return false
  return dispatch('userInfo/getIsLoggedIn', true).catch(() => true)
}

const isArea = (word: string) => word === 'customer' || word === 'provider'

function saveCampaign({ queryString }: DeepLinkEvent, tracker: CampaignTracker): void {
  try {
    tracker.saveUtmData(parseQueryString(`?${queryString}`))
  } catch (error) {
    console.error(error)
  }
}

function openSignedIn(link: DeepLinkEvent, router: Router): void {
  const path = signedInPath(link.path)
  if (path.endsWith('-videoconference')) replacePage(withQueryText(path, link.queryString))
  else if (isOnlyOnWebsite(link.path, router)) openForeignLink(link)
  else void router.push(withQueryText(path, link.queryString) + new URL(link.url).hash)
}

function isOnlyOnWebsite(path: string, router: Router): boolean {
  const [, area = '', page = ''] = path.split('/')
  // Links to sign-in pages lead to the user's home page.
  if (isArea(area) || authRoutes().some((route) => route.path === page)) return false
  return !hasSignedInScreen(router, path)
}

function openSignedOut(link: DeepLinkEvent, router: Router): void {
  const [, area = ''] = link.path.split('/')
  if (isArea(area) || !hasScreen(router, link.path)) {
    console.warn('User requires auth')
    return loadPage(`/?deep_link_data=${encodeURIComponent(JSON.stringify(link))}`)
  }
  const address = withQueryText(link.path, link.queryString)
  // The routes have the paths of one language, so a link in another language takes a page load.
  if (area === getI18n().locale.value) void router.replace(address)
  else loadPage(address)
}

/** Opens a link for which the app has no screen. */
function openForeignLink(link: DeepLinkEvent): void {
  openInAppBrowser(link.url)
  if (isSameOrigin(link.url, settings.helpCenter)) return
  reportMessage('Deep link url not found', 'warning', { response: maskAddress(link.url) })
}
