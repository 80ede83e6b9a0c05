import { createRouter, createWebHistory, RouterView } from 'vue-router'
import { replacePage } from '@/core/navigation/navigation'
import { roleOfArea } from '@/core/navigation/roleOfArea'
import { logFailure } from '@/core/notices/tellFailure'
import { deliverKeptMessages } from '@/features/chat'
import { videoSessionScreens } from '@/features/videoSession'
import type { AppParts } from '../appParts'

const { VideoSession } = videoSessionScreens

/** One screen, but the services that it shares with the app want a router. */
const createVideoRouter = () =>
  createRouter({
    history: createWebHistory(),
    routes: [{ path: '/:page(.*)', component: VideoSession, props: { userRole: roleOfArea() } }],
  })

export default {
  root: RouterView,
  createRouter: createVideoRouter,
  fetchScreen: VideoSession,
  run() {
    // A page that the browser has kept comes back without its sockets and its camera.
    window.addEventListener('pageshow', ({ persisted }) => persisted && replacePage(location.href))
    deliverKeptMessages().catch(logFailure)
  },
} satisfies AppParts
