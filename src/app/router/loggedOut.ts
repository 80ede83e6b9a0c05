/*
 * Builds a router whose screens all sit below a two-letter language segment, such as "/en"; paths
 * without a route lead to the start page.
 */
import { createRouter, createWebHistory, type Router } from 'vue-router'
import type { Translator } from '@/core/sharedInstances'
import AuthLayout from '../layout/AuthLayout.vue'
import { focusHeading } from './focusHeading'
import { authRoutes } from './signInRoutes'

export function createLoggedOutRouter(translator: Translator): Router {
  // A function, so that each redirect reads the current language: with "ro", "/login" leads to
  // "/ro".
  const start = () => `/${translator.locale.value}`
  const router = createRouter({
    history: createWebHistory(),
    routes: [
      { path: '/:_(.*)*', redirect: start },
      { path: '/login', redirect: start },
      { path: '/:lang(\\w{2})', name: 'index', component: AuthLayout, children: authRoutes() },
    ],
  })
  router.afterEach(focusHeading)
  return router
}
