import {
  createRouter,
  createWebHistory,
  RouterView,
  type RouteLocationNormalized,
  type RouteLocationRaw,
  type RouteRecordRaw,
  type Router,
} from 'vue-router'
import { loadPage } from '@/core/navigation/navigation'
import { isAreaPath } from '@/core/navigation/page'
import { getStore, type Translator } from '@/core/sharedInstances'
import { publicScreens } from '@/features/publicPages'
import { isSupported } from '@/i18n/locales'
import AuthLayout from '../layout/AuthLayout.vue'
import WebsiteFrame from '../website/WebsiteFrame.vue'
import { landingRoutes } from './landingRoutes'
import { sharedRoutes } from './sharedRoutes'
import { authRoutes } from './signInRoutes'
import { unframedRoutes, websiteRoutes } from './websiteRoutes'

/** The public pages, in one language: their addresses are written in its words. Another language is another page load. */
export function createWebsiteRouter(translator: Translator, history = createWebHistory()): Router {
  const locale = translator.locale.value
  const inFrame = (frame: RouteRecordRaw['component'], children: RouteRecordRaw[]): RouteRecordRaw => ({
    path: `/:lang(${locale})`,
    component: frame!,
    children,
  })

  const router = createRouter({
    history,
    scrollBehavior: (to, from, saved) => saved ?? (to.path === from.path ? false : { left: 0, top: 0 }),
    routes: [
      inFrame(WebsiteFrame, [
        ...websiteRoutes(translator),
        ...landingRoutes,
        ...sharedRoutes(translator, 'help-store'),
        { path: 'help-store/category/:categorySlug', redirect: { name: 'categoryPage' } },
        { path: ':_(.*)*', component: publicScreens.NotFound },
      ]),
      inFrame(
        AuthLayout,
        authRoutes(translator).filter(({ name }) => name !== 'loginFallback'),
      ),
      inFrame(RouterView, unframedRoutes(translator)),
      { path: '/:_(.*)*', component: RouterView, beforeEnter: (to) => leave(to, locale) },
    ],
  })
  router.beforeEach(({ meta }) => {
    void getStore().dispatch('pageMeta/setDefaultMeta', { currentRoute: router.currentRoute })
    void getStore().dispatch('pageMeta/setMeta', { pageTitle: meta.pageTitle ?? meta.title ?? '' })
  })
  return router
}

/** The areas and the other languages are loaded anew; a path without a language gets this one. */
function leave(
  { path, query, hash, fullPath }: RouteLocationNormalized,
  locale: string,
): RouteLocationRaw | false {
  if (!isAreaPath(path) && !isSupported(path.split('/')[1]))
    return { path: `/${locale}${path.replace(/\/$/, '')}`, query, hash }
  loadPage(fullPath)
  return false
}
