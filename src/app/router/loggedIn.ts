import { watch } from 'vue'
import {
  createMemoryHistory,
  createRouter,
  createWebHistory,
  loadRouteLocation,
  RouterView,
  type RouteLocationNormalized,
  type RouteRecordRaw,
  type Router,
  type RouterScrollBehavior,
} from 'vue-router'
import { goToRoleHome, loadPage } from '@/core/navigation/navigation'
import type { Translator } from '@/core/sharedInstances'
import { clientHomeScreens } from '@/features/clientHome'
import { focusHeading } from './focusHeading'
import { afterNavigation, enterArea, keepsPosition, routeGuard, setPageTitle } from './guard'
import { customerRoutes } from './customerRoutes'
import { providerRoutes, specialistHome } from './providerRoutes'
import { sharedRoutes } from './sharedRoutes'

const customerArea = (translator: Translator): RouteRecordRaw => ({
  path: '/customer',
  beforeEnter: enterArea,
  children: [...customerRoutes(), ...sharedRoutes(translator)],
})

const providerArea = (): RouteRecordRaw => ({
  path: '/provider',
  beforeEnter: enterArea,
  children: providerRoutes(),
})

export function createLoggedInRouter(translator: Translator): Router {
  // The paths keep the words of this language, even if the user changes the language in the settings.
  const locale = translator.locale.value
  const router = createRouter({
    history: createWebHistory(),
    scrollBehavior,
    routes: [
      customerArea(translator),
      providerArea(),
      // Unknown paths lead to the user's home page.
      { path: '/:_(.*)*', component: RouterView, beforeEnter: leaveFor(() => goToRoleHome()) },
      // The login page isn't part of the signed-in app, so it opens with a full page load.
      {
        path: '/:lang(\\w{2})/login',
        component: RouterView,
        beforeEnter: leaveFor((to) => loadPage(to.fullPath)),
      },
    ],
  })
  router.beforeEach((to) => routeGuard(to, locale))
  router.afterEach(afterNavigation)
  router.afterEach(focusHeading)
  // The user's settings can change the language without a page load, so the title has to follow.
  watch(translator.locale, () => setPageTitle(router.resolve(router.currentRoute.value.path)))
  return router
}

/**
 * The screens of the two home pages. Nearly every start of the app leads to one of them, and finding it here is faster
 * than creating a router.
 */
const homes = new Map<string, () => Promise<unknown>>([
  ['/customer', clientHomeScreens.ClientHome],
  ['/provider', specialistHome],
])

/** Loads a path's screen before the app has its router. A temporary router finds the screen. */
export async function fetchScreen(path: string, translator: Translator): Promise<unknown> {
  const home = homes.get(path)
  if (home) return home()

  const area = path.startsWith('/provider') ? providerArea : customerArea
  const route = createRouter({ history: createMemoryHistory(), routes: [area(translator)] }).resolve(path)
  if (route.matched.length) return loadRouteLocation(route)
}

const leaveFor = (load: (to: RouteLocationNormalized) => void) => (to: RouteLocationNormalized) => {
  load(to)
  return false
}

const scrollBehavior: RouterScrollBehavior = (to, from) =>
  keepsPosition(to, from) ? false : { left: 0, top: 0 }
