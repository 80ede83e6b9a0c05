import { createRouter, createWebHistory, RouterView } from 'vue-router'
import { isWebsite } from '@/core/build'
import { replacePage } from '@/core/navigation/navigation'
import { roleOfArea } from '@/core/navigation/roleOfArea'
import { logFailure } from '@/core/notices/tellFailure'
import { resumeMessageDelivery } from '@/features/chat'
import { videoSessionScreens } from '@/features/videoSession'
import type { AppParts } from '../appParts'

/** Calls need Cordova, which browsers only have with the local back end. */
const screen =
  isWebsite && !window.cordova ? () => import('./SessionInApp.vue') : videoSessionScreens.VideoSession

/** The video session has only one screen, but some services that it uses need a router. */
const createVideoRouter = () =>
  createRouter({
    history: createWebHistory(),
    routes: [{ path: '/:page(.*)', component: screen, props: { userRole: roleOfArea() } }],
  })

export default {
  root: RouterView,
  createRouter: createVideoRouter,
  fetchScreen: screen,
  run() {
    // The Back button may restore this page from the browser's cache, without sockets and camera. So it reloads.
    window.addEventListener('pageshow', ({ persisted }) => persisted && replacePage(location.href))
    resumeMessageDelivery().catch(logFailure)
  },
} satisfies AppParts
