import {
  createRouter,
  createWebHistory,
  RouterView,
  START_LOCATION,
  type RouteLocationNormalized,
  type RouteLocationRaw,
  type RouteRecordRaw,
  type Router,
} from 'vue-router'
import { loadPage, openWindow } from '@/core/navigation/navigation'
import { areaAt } from '@/core/navigation/page'
import { translatePath } from '@/core/navigation/translatePath'
import { getI18n, getStore, type Translator } from '@/core/sharedInstances'
import { publicScreens } from '@/features/publicPages'
import { isSupported } from '@/i18n/locales'
import AuthLayout from '../layout/AuthLayout.vue'
import WebsiteFrame from '../website/WebsiteFrame.vue'
import { countPageView } from './countPageView'
import { focusHeading } from './focusHeading'
import { customerRoutes } from './customerRoutes'
import { landingRoutes } from './landingRoutes'
import { sharedRoutes } from './sharedRoutes'
import { authRoutes } from './signInRoutes'
import { ownLayoutRoutes, websiteRoutes } from './websiteRoutes'

/** Creates the public website's router for one language. When the user changes the language, the page reloads. */
export function createWebsiteRouter(translator: Translator, history = createWebHistory()): Router {
  const locale = translator.locale.value
  const withLayout = (layout: RouteRecordRaw['component'], children: RouteRecordRaw[]): RouteRecordRaw => ({
    path: `/:lang(${locale})`,
    component: layout!,
    children,
  })

  const router = createRouter({
    history,
    scrollBehavior: async (to, from, saved) => {
      const isStart = from === START_LOCATION
      // On a page from the server, the browser has already returned to the visitor's place, and she may have read on.
      if (isStart && 'serverRendered' in document.body.dataset) return false
      // Back inside a wizard shows another step at the same URL, so it must begin at its top. On a test's result, Back
      // changes nothing. If the URL has a hash, the user has clicked a link within an article again, and the browser
      // scrolls by itself.
      if (saved && to.fullPath === from.fullPath && !to.params.result)
        saved = to.hash ? null : { left: 0, top: 0 }
      // After Back to a URL with a hash, Chrome scrolls to the hash, so the router must scroll after that.
      if (saved) {
        await new Promise(requestAnimationFrame)
        if (!isStart) keepPlace(saved)
      }
      return saved ?? (isStart || to.path === from.path ? false : { left: 0, top: 0 })
    },
    routes: [
      withLayout(WebsiteFrame, [
        ...websiteRoutes(translator),
        ...landingRoutes,
        ...sharedRoutes(translator, 'help-store'),
        { path: 'help-store/category/:categorySlug', redirect: { name: 'categoryPage' } },
        { path: ':_(.*)*', component: publicScreens.NotFound, beforeEnter: redirectToOwnWords },
      ]),
      withLayout(
        AuthLayout,
        authRoutes().filter(({ name }) => name !== 'loginFallback'),
      ),
      withLayout(RouterView, ownLayoutRoutes(translator)),
      // These pages belong to the signed-in app. They are listed here so that links can refer to them by name.
      { path: '/customer', children: customerRoutes().map(renameHome) },
      // The website's menu has links to these pages for specialists. `RouterView` is only a placeholder, because the
      // `beforeEach` below loads the signed-in app instead.
      { path: '/provider', name: 'prov-dashboard', component: RouterView },
      { path: '/provider/appointments/list', name: 'prov-appointmentList', component: RouterView },
      { path: '/provider/messages', name: 'prov-messages', component: RouterView },
      // There are no pages for companies' administrators, so their URL leads to the home page, as in the phone app.
      { path: '/corporate/admin/:_(.*)*', redirect: '/customer' },
      { path: '/:_(.*)*', component: RouterView, beforeEnter: (to) => addLanguage(to, locale) },
    ],
  })
  router.beforeEach((to, from) => {
    if (leavesFrame(to, from)) openWindow(to.fullPath)
    else if (areaAt(to.path) || isOtherLanguage(to.path, locale)) loadPage(to.fullPath)
    else return
    return false
  })
  router.afterEach((to, from, failure) => {
    if (failure) return
    countPageView(to, from)
    if (to.path !== from.path) resetHead(router)
  })
  router.afterEach(focusHeading)
  return router
}

/**
 * Scrolls to a place again whenever the page grows, since a page that still loads is too short for it. After three
 * seconds, or as soon as the visitor scrolls, taps or types, the page stays where it is.
 */
function keepPlace(place: ScrollToOptions): void {
  const { pathname } = location
  const growth = new ResizeObserver(() => (location.pathname === pathname ? window.scrollTo(place) : stop()))
  const stop = () => growth.disconnect()
  growth.observe(document.body)
  for (const eventName of ['wheel', 'pointerdown', 'touchmove', 'keydown'])
    window.addEventListener(eventName, stop, { capture: true, once: true, passive: true })
  setTimeout(stop, 3000)
}

const isBooking = ({ name }: RouteLocationNormalized) => String(name).startsWith('bookingWizard')

/**
 * Specialists can embed their profile in their own website. Browsers send no cookies from such a frame, so the pages for
 * signed-in users need a window of their own, and so does a booking that starts there.
 */
const leavesFrame = (to: RouteLocationNormalized, from: RouteLocationNormalized) =>
  !import.meta.env.SSR &&
  window !== window.top &&
  (!!areaAt(to.path) || (isBooking(to) && !isBooking(from))) &&
  from !== START_LOCATION

/** Sets the document's head for a new page: defaults and the route's title. The rendered page then adds more. */
function resetHead({ currentRoute }: Router): void {
  const { dispatch } = getStore()
  const { name, meta } = currentRoute.value
  void dispatch('pageMeta/setDefaultMeta', { currentRoute })
  void dispatch('pageMeta/setMeta', {
    pageTitle: meta.pageTitle ?? meta.title ?? '',
    metaDescription: describePage(String(name)),
  })
}

/** Returns the translated description of a page by its route name. Pages without one get a description of Orvia. */
function describePage(name: string): string {
  const { t, te } = getI18n()
  const key = `pageMetaDesc.${name === 'scaleList' ? 'scale-list' : name}`
  return t(te(key, 'en') ? key : 'pageMetaDesc.index')
}

/** Renames the clients' home to "dashboard", since "index" is the website's own home. */
const renameHome = (route: RouteRecordRaw) =>
  route.name === 'index' ? { ...route, name: 'dashboard' } : route

function isOtherLanguage(path: string, locale: string): boolean {
  const [, first] = path.split('/')
  return isSupported(first) && first !== locale
}

/** Translates the words in a path into the page's language. Example: "/en/teste" is redirected to "/en/tests". */
function redirectToOwnWords({ path, query, hash }: RouteLocationNormalized): RouteLocationRaw | true {
  const ownPath = translatePath(path)
  return ownPath === path || { path: ownPath, query, hash }
}

const addLanguage = ({ path, query, hash }: RouteLocationNormalized, locale: string): RouteLocationRaw => ({
  path: `/${locale}${path.replace(/\/$/, '')}`,
  query,
  hash,
})
