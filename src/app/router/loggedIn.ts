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
import { afterNavigation, keepsPosition, routeGuard, tellTitle } from './guard'
import { customerRoutes } from './customerRoutes'
import { providerRoutes, specialistHome } from './providerRoutes'
import { sharedRoutes } from './sharedRoutes'

const customerArea = (translator: Translator): RouteRecordRaw => ({
  path: '/customer',
  children: [...customerRoutes(), ...sharedRoutes(translator)],
})

const providerArea = (): RouteRecordRaw => ({
  path: '/provider',
  children: providerRoutes(),
})

export function createLoggedInRouter(translator: Translator): Router {
  const router = createRouter({
    history: createWebHistory(),
    scrollBehavior,
    routes: [
      customerArea(translator),
      providerArea(),
      // The rest isn't this app's: the user goes home, or the start decides anew.
      { path: '/:_(.*)*', component: RouterView, beforeEnter: leaveFor(() => goToRoleHome()) },
      {
        path: '/:lang(\\w{2})/login',
        component: RouterView,
        beforeEnter: leaveFor((to) => loadPage(to.fullPath)),
      },
    ],
  })
  router.beforeEach(routeGuard)
  router.afterEach(afterNavigation)
  router.afterEach(focusHeading)
  // The settings change the language in place.
  watch(translator.locale, () => tellTitle(router.resolve(router.currentRoute.value.path)))
  return router
}

/** Nearly every start leads to one of these, and needn't search the routes for it. */
const homes = new Map<string, () => Promise<unknown>>([
  ['/customer', clientHomeScreens.ClientHome],
  ['/provider', specialistHome],
])

/** Fetches the screen of a path before there is a router: that one must wait for the user's language. */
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

/** Every page begins at its top, also on the way back. */
const scrollBehavior: RouterScrollBehavior = (to, from) =>
  keepsPosition(to, from) ? false : { left: 0, top: 0 }
