import { Dialog, LoadingBar, Notify, type QVueGlobals } from 'quasar'
import type { App } from 'vue'
import { showWaitingNotices } from '@/core/notices/notify'

interface QuasarPlugin {
  install(quasar: { $q: QVueGlobals; parentApp: App }): void
  __installed?: boolean
}

/** Installs Quasar's notices, loading bar and dialogs. The first screen doesn't need them, so this can happen later. */
export function installNotices(app: App): void {
  for (const plugin of [Notify, LoadingBar, Dialog] as unknown as QuasarPlugin[]) {
    plugin.install({ $q: app.config.globalProperties.$q, parentApp: app })
    plugin.__installed = true
  }
  // Screen readers would read "0 percent" and "100 percent" on each page.
  LoadingBar.setDefaults({ 'aria-hidden': 'true' } as object)
  showWaitingNotices()
}
