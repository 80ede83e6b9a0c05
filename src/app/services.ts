import { createHead } from '@unhead/vue/client'
import { copyToClipboard } from 'quasar'
import type { App, Plugin } from 'vue'
import { matchingCallbacks } from '@/core/navigation/matchingCallbacks'
import { messageSocket } from '@/core/messageSocket'
import { getCurrentCompany, type CurrentCompany } from '@/core/partners/currentCompany'
import { pemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { markServicesReady, getStore, hasStore, setStore } from '@/core/sharedInstances'
import { stripHtml } from '@/core/formats/text'
import { scssVariables } from '@/design-system/scssVariables'
import { login } from '@/features/accounts'
import '@/i18n/english'
import { createStore, type AppStore } from '@/store'

/** Returns the page's store. The first call creates it. */
export function openStore(): AppStore {
  if (!hasStore()) setStore(createStore())
  return getStore()
}

/** Installs the store and the other plugins that screens use. */
export function installServices(app: App, ownServices: Plugin[] = [], head = createHead() as Plugin): void {
  let company: CurrentCompany | undefined
  Object.defineProperty(app.config.globalProperties, '$corporateCompany', {
    // Reads the partner company from a cookie only when it is first needed, because cookies are slow on phones.
    get: () => (company ??= getCurrentCompany(true)),
  })
  Object.assign(app.config.globalProperties, {
    $copyText: copyToClipboard,
    $filters: { stripHtml },
    $login: login,
  })
  const services = [scssVariables, pemixRoute, messageSocket, pemixAnalytics, matchingCallbacks]
  for (const plugin of [openStore(), head, ...services, ...ownServices]) app.use(plugin as Plugin)
  markServicesReady()
}

declare module 'vue' {
  interface ComponentCustomProperties {
    $copyText: typeof copyToClipboard
    $filters: { stripHtml: typeof stripHtml }
    $login: typeof login
  }
}
