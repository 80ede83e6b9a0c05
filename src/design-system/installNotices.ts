import { Dialog, LoadingBar, Notify, type QVueGlobals } from 'quasar'
import type { App } from 'vue'
import { showWaitingNotices } from '@/core/notices/notify'

interface QuasarPlugin {
  install(kit: { $q: QVueGlobals; parentApp: App }): void
  __installed?: boolean
}

/** Quasar mounts notices, loading bar and dialogs as separate Vue apps. They can be installed after the first paint. */
export function installNotices(app: App): void {
  for (const plugin of [Notify, LoadingBar, Dialog] as unknown as QuasarPlugin[]) {
    plugin.install({ $q: app.config.globalProperties.$q, parentApp: app })
    plugin.__installed = true
  }
  showWaitingNotices()
}
