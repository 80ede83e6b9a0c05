import type { App, createApp, Plugin } from 'vue'
import type { Router, RouterHistory } from 'vue-router'
import { helpRequestNotices } from '@/core/notices/helpRequestNotices'
import type { AppI18n } from '@/i18n'
import { createBareApp } from '../createBareApp'
import { createWebsiteRouter } from '../router/website'
import { installServices } from '../services'
import WebsiteRoot from './WebsiteRoot.vue'
import './fallbackFonts.scss'

interface Surroundings {
  create?: typeof createApp
  history?: RouterHistory
  head?: Plugin
  /** On the server: the rendering context, from which Quasar reads the request's headers. */
  request?: object
}

/** Creates the app of the public pages: once in the browser, and on the server for each page that it renders. */
export function createWebsite(
  i18n: AppI18n,
  { create, history, head, request }: Surroundings = {},
): { app: App; router: Router } {
  const app = createBareApp(WebsiteRoot, i18n, create, request)
  installServices(app, [helpRequestNotices], head)
  return { app, router: createWebsiteRouter(i18n.global, history) }
}
