import { createRouter, createWebHistory, RouterView } from 'vue-router'
import { goToRoleHome } from '@/core/navigation/navigation'
import { nameInOwnArea } from '@/core/navigation/pemixRoute'
import type { Translator } from '@/core/sharedInstances'
import type { AppParts } from '../createShellApp'
import NotBuiltYet from '../NotBuiltYet.vue'

const createVideoRouter = ({ t }: Translator) =>
  createRouter({
    history: createWebHistory(),
    routes: [
      {
        path: '/:page(.*videoconference)',
        component: NotBuiltYet,
        meta: { pageTitle: t('customer.dashboard.appointments') },
      },
      { path: '/', name: nameInOwnArea('index'), component: NotBuiltYet, beforeEnter: leaveForHome },
    ],
  })

function leaveForHome() {
  goToRoleHome()
  return false
}

export default { root: RouterView, createRouter: createVideoRouter } satisfies AppParts
