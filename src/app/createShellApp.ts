import { createHead } from '@unhead/vue/client'
import { copyToClipboard } from 'quasar'
import { createApp, type Component, type Plugin } from 'vue'
import type { Router } from 'vue-router'
import { initErrorMonitoring } from '@/core/errorMonitoring'
import { matchingCallbacks } from '@/core/matchingCallbacks'
import { messageSocket } from '@/core/messageSocket'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import { pemixAnalytics } from '@/core/pemixAnalytics'
import { pemixRoute } from '@/core/pemixRoute'
import type { Translator } from '@/core/sharedInstances'
import { stripHtml } from '@/core/text'
import { installUiFramework } from '@/design-system/installUiFramework'
import { scssVariables } from '@/design-system/scssVariables'
import { login } from '@/features/accounts/loginService'
import { applyLocale } from '@/i18n'
import { shellReady } from './device/shellReady'
import type { Instances } from './instances'
import type { ShellApp } from './start'

type AppName = ShellApp | 'videoSession'

/** What sets the apps apart. Each is fetched only where it is used. */
export interface AppParts {
  root: Component
  createRouter: (translator: Translator) => Router
  /** Services that only this app has. */
  services?: Plugin[]
}

const parts: Record<AppName, () => Promise<{ default: AppParts }>> = {
  loggedOut: () => import('./loggedOutApp'),
  loggedIn: () => import('./loggedInApp'),
  videoSession: () => import('./videoSession/videoSessionApp'),
}

/** Builds the app and shows it as soon as the phone's shell is ready. */
export async function createShellApp(name: AppName, { store, i18n }: Instances): Promise<void> {
  const [{ default: own }] = await Promise.all([parts[name](), shellReady])
  const router = own.createRouter(i18n.global)
  const app = createApp(own.root)

  initErrorMonitoring(app, router)
  installUiFramework(app)
  applyLocale(i18n.global.locale.value)

  Object.assign(app.config.globalProperties, {
    $corporateCompany: getCurrentCompany(true),
    $copyText: copyToClipboard,
    $filters: { stripHtml },
    $login: login,
  })
  const services = [scssVariables, pemixRoute, messageSocket, pemixAnalytics, matchingCallbacks]
  for (const plugin of [i18n, router, store, createHead(), ...services, ...(own.services ?? [])]) {
    app.use(plugin as Plugin)
  }
  app.mount('#app')
}

declare module 'vue' {
  interface ComponentCustomProperties {
    $copyText: typeof copyToClipboard
    $filters: { stripHtml: typeof stripHtml }
    $login: typeof login
  }
}
