import type { RouteLocation, RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'
import { areaOf, chooseRoleHome, replacePage, storedRole } from '@/core/navigation/navigation'
import { areaAt } from '@/core/navigation/page'
import { getStore } from '@/core/sharedInstances'
import { tryStartNps } from '@/features/survey'
import { afterFirstPaint } from '@/core/afterFirstPaint'
import { countPageView } from './countPageView'
import { inOwnWords } from './ownWords'

let askedAhead: Promise<boolean> | undefined

/** The start asks beside the user's details, and the first navigation takes that answer. */
export function askForTermsAhead(): void {
  askedAhead = hasTermsToAccept()
}

/** Stands before every navigation of the signed-in app. */
export async function routeGuard(
  to: RouteLocationNormalized,
  from: RouteLocationNormalized,
): Promise<boolean | RouteLocationRaw> {
  if (areaAt(to.path) === 'provider') {
    // The login alone tells who runs a clinic.
    const role = { ...storedRole(), ...getStore().state.userInfo.userRole }
    if (areaOf(role) === 'customer') {
      // The back end would refuse a client whatever the specialists' screens ask for.
      replacePage(chooseRoleHome(role))
      return false
    }
  }

  // The home takes every unknown path.
  const path = to.name === 'index' ? inOwnWords(to.path) : to.path
  if (path !== to.path) return { path, query: to.query, hash: to.hash }

  tellTitle(to)
  countPageView(to, from)
  const answer = askedAhead ?? hasTermsToAccept()
  askedAhead = undefined
  return (await answer) ? toTerms(to) : fromTerms(to)
}

export const tellTitle = ({ meta: { pageTitle, title = '' } }: RouteLocation) =>
  void getStore().dispatch('pageMeta/setMeta', { pageTitle: pageTitle ?? title })

/** The client's home shows new terms, to specialists too. */
const showsTerms = (to: RouteLocationNormalized) => to.name === 'index' && 'newTerms' in to.query

/** Whoever comes back from a payment reads first what became of it. */
const toTerms = (to: RouteLocationNormalized) =>
  showsTerms(to) || 'rediFrom' in to.query || { name: 'index', query: { newTerms: 'true' } }

const fromTerms = (to: RouteLocationNormalized) => (showsTerms(to) ? '/' : true)

/** Nobody is held up because the question failed. */
async function hasTermsToAccept(): Promise<boolean> {
  try {
    const terms = await getStore().dispatch('termsAndConditions/getNewSpecialistTerms')
    return terms?.acceptedTerms === false
  } catch (error) {
    console.error(error)
    return false
  }
}

export function afterNavigation(to: RouteLocationNormalized): void {
  afterFirstPaint(() => tellWhoIsHere().catch(console.error))
  if (to.fullPath.startsWith('/customer') && !showsResult(to) && getStore().state.nps.created) tryStartNps()
}

/** A test's result is read first; its page offers the survey by itself. */
export const showsResult = ({ params }: RouteLocation) => !!params.result

async function tellWhoIsHere(): Promise<void> {
  const store = getStore()
  if (!store.state.userInfo.userUuid) await store.dispatch('userInfo/getUserInfo')
  if (!store.state.assessment.campaignDetails.length) {
    store.dispatch('assessment/getCampaignDetails').catch(console.error)
  }
  pushDataLayerEvent('userUUID', { event: 'userId', userId: store.state.userInfo.userUuid })
}

/** Filters of the blog, the tabs of a profile and a booking's time change the address, not the place on the page. */
export function keepsPosition(to: RouteLocationNormalized, from: RouteLocationNormalized): boolean {
  if ([to, from].every(isBooking))
    return to.path !== from.path && to.params.specialistUrl === from.params.specialistUrl
  if (to.name !== from.name) return false
  if (to.name === 'blog') return Object.keys(to.query).length > 0
  return to.name === 'specProfile' && !!to.hash && profileView(to) === profileView(from)
}

const isBooking = ({ name }: RouteLocationNormalized) => String(name).startsWith('bookingWizard')

/** Another specialist is another page, and so is the list of all testimonials. */
const profileView = ({ params }: RouteLocationNormalized) => `${params.pemixUrl}/${params.tab ?? ''}`
