import {
  createRouter,
  createWebHistory,
  RouterView,
  type RouteLocationNormalized,
  type Router,
  type RouterScrollBehavior,
} from 'vue-router'
import { goToRoleHome, loadPage } from '@/core/navigation/navigation'
import type { Translator } from '@/core/sharedInstances'
import { afterNavigation, keepsPosition, routeGuard } from './guard'
import { customerRoutes } from './customerRoutes'
import { providerRoutes } from './providerRoutes'
import { sharedRoutes } from './sharedRoutes'

export function createLoggedInRouter(translator: Translator): Router {
  const router = createRouter({
    history: createWebHistory(),
    scrollBehavior,
    routes: [
      { path: '/customer', children: [...customerRoutes(translator), ...sharedRoutes(translator)] },
      { path: '/provider', children: providerRoutes(translator) },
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
  return router
}

const leaveFor = (load: (to: RouteLocationNormalized) => void) => (to: RouteLocationNormalized) => {
  load(to)
  return false
}

/** Every page begins at its top, also on the way back. */
const scrollBehavior: RouterScrollBehavior = (to, from) =>
  keepsPosition(to, from) ? false : { left: 0, top: 0 }
