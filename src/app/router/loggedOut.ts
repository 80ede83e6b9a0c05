import { createRouter, createWebHistory, type Router } from 'vue-router'
import type { Translator } from '@/core/sharedInstances'
import { isSupported } from '@/i18n/locales'
import AuthLayout from '../layout/AuthLayout.vue'
import { authRoutes } from './signInRoutes'

export function createLoggedOutRouter(translator: Translator): Router {
  const { locale } = translator
  if (!isSupported(window.location.pathname.split('/')[1])) locale.value = phoneLocale()
  const start = () => `/${locale.value}`

  return createRouter({
    history: createWebHistory(),
    routes: [
      { path: '/:_(.*)*', redirect: start },
      { path: '/login', redirect: start },
      { path: '/:lang(\\w{2})', name: 'index', component: AuthLayout, children: authRoutes(translator) },
    ],
  })
}

/** A page without a locale in its path speaks the phone's language, where the app has it. */
function phoneLocale(): string {
  const language = window.navigator.language.slice(0, 2).toLowerCase()
  return isSupported(language) ? language : 'en'
}
