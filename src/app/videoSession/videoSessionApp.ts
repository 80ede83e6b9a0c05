import { createRouter, createWebHistory, RouterView } from 'vue-router'
import { goToRoleHome } from '@/core/navigation/navigation'
import { nameInOwnArea } from '@/core/navigation/pemixRoute'
import type { Translator } from '@/core/sharedInstances'
import { notBuiltScreen } from '@/features/notBuilt'
import type { AppParts } from '../appParts'

const createVideoRouter = ({ t }: Translator) =>
  createRouter({
    history: createWebHistory(),
    routes: [
      {
        path: '/:page(.*videoconference)',
        component: notBuiltScreen,
        meta: { pageTitle: t('customer.dashboard.appointments') },
      },
      { path: '/', name: nameInOwnArea('index'), component: notBuiltScreen, beforeEnter: leaveForHome },
    ],
  })

function leaveForHome() {
  goToRoleHome()
  return false
}

export default { root: RouterView, createRouter: createVideoRouter } satisfies AppParts
