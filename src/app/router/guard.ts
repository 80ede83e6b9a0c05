import type { NavigationFailure, RouteLocation, RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'
import { areaOf, chooseRoleHome, loadPage, replacePage, storedRole } from '@/core/navigation/navigation'
import { areaAt } from '@/core/navigation/page'
import { translatePath } from '@/core/navigation/translatePath'
import { getStore } from '@/core/sharedInstances'
import { tryStartNps } from '@/features/survey'
import { afterFirstPaint } from '@/core/afterFirstPaint'
import { countPageView } from './countPageView'

let earlyTermsCheck: Promise<boolean> | undefined

/**
 * Asks early whether there are new terms to accept, in parallel with the request for the user's details. The first
 * navigation then uses the reply.
 */
export function checkTermsEarly(): void {
  earlyTermsCheck = hasTermsToAccept()
}

/** `locale` is the language of the router's paths, if it isn't the current one. */
export async function routeGuard(
  to: RouteLocationNormalized,
  locale?: string,
): Promise<boolean | RouteLocationRaw> {
  if (areaAt(to.path) === 'provider') {
    // The store doesn't know whether the user runs a clinic, but the role that was saved at login does.
    const role = { ...storedRole(), ...getStore().state.userInfo.userRole }
    if (areaOf(role) === 'customer') {
      // Clients are sent to their own home page, since all requests of the specialists' screens would fail for them.
      replacePage(chooseRoleHome(role))
      return false
    }
  }

  // Unknown paths lead to the home page ("index"). A path may be unknown because it is in another language, so it is
  // translated first.
  const path = to.name === 'index' ? translatePath(to.path, locale) : to.path
  if (path !== to.path) return { path, query: to.query, hash: to.hash }

  const answer = earlyTermsCheck ?? hasTermsToAccept()
  earlyTermsCheck = undefined
  return (await answer) ? toTerms(to) : fromTerms(to)
}

export const setPageTitle = ({ meta: { pageTitle, title = '' } }: RouteLocation) =>
  void getStore().dispatch('pageMeta/setMeta', { pageTitle: pageTitle ?? title })

/** New terms are shown on the page "index", to specialists as well as to clients. */
const showsTerms = (to: RouteLocationNormalized) => to.name === 'index' && 'newTerms' in to.query

/**
 * Opens the new terms instead of the requested page. Only the result of a payment (`rediFrom` in the URL) is shown
 * first, and the terms open on the next page.
 */
const toTerms = (to: RouteLocationNormalized) =>
  showsTerms(to) || 'rediFrom' in to.query || { name: 'index', query: { newTerms: 'true' } }

const fromTerms = (to: RouteLocationNormalized) => (showsTerms(to) ? '/' : true)

/** If the request fails, the user may go on without accepting new terms. */
async function hasTermsToAccept(): Promise<boolean> {
  try {
    const terms = await getStore().dispatch('termsAndConditions/getNewSpecialistTerms')
    return terms?.acceptedTerms === false
  } catch (error) {
    console.error(error)
    return false
  }
}

/**
 * Opens the other role's area with a page load, because a page sends the requests of one role only (see `roleOfArea`).
 * New terms are the exception: they open at once, for specialists as well.
 */
export function enterArea(to: RouteLocationNormalized): boolean {
  if (areaAt(to.path) === areaAt() || showsTerms(to)) return true
  loadPage(to.fullPath)
  return false
}

export function afterNavigation(
  to: RouteLocationNormalized,
  from: RouteLocationNormalized,
  failure?: NavigationFailure | void,
): void {
  if (!failure) {
    // The page may have set a title of its own, which stays if only the query or the hash changes.
    if (to.path !== from.path) setPageTitle(to)
    countPageView(to, from)
  }
  afterFirstPaint(() => reportUser().catch(console.error))
  if (to.fullPath.startsWith('/customer') && !showsResult(to) && getStore().state.nps.created) tryStartNps()
}

/** Whether the page shows a self-assessment's result. No survey pops up there until the user has had time to read. */
export const showsResult = ({ params }: RouteLocation) => !!params.result

async function reportUser(): Promise<void> {
  const store = getStore()
  if (!store.state.userInfo.userUuid) await store.dispatch('userInfo/getUserInfo')
  if (!store.state.assessment.campaignDetails.length) {
    store.dispatch('assessment/getCampaignDetails').catch(console.error)
  }
  pushDataLayerEvent('userUUID', { event: 'userId', userId: store.state.userInfo.userUuid })
}

/**
 * Whether the page keeps its scroll position. It does when the user only chooses a filter of the blog, a tab of a
 * profile, or another time for a booking.
 */
export function keepsPosition(to: RouteLocationNormalized, from: RouteLocationNormalized): boolean {
  if ([to, from].every(isBooking))
    return to.path !== from.path && to.params.specialistUrl === from.params.specialistUrl
  if (to.name !== from.name) return false
  if (to.name === 'blog') return Object.keys(to.query).length > 0
  return to.name === 'specProfile' && !!to.hash && profilePath(to) === profilePath(from)
}

const isBooking = ({ name }: RouteLocationNormalized) => String(name).startsWith('bookingWizard')

/** Returns "maria-pop/" for a specialist's profile, and "maria-pop/testimonials" for the page with all testimonials. */
const profilePath = ({ params }: RouteLocationNormalized) => `${params.pemixUrl}/${params.tab ?? ''}`
