import { Dialog, LoadingBar, Notify, type QVueGlobals } from 'quasar'
import type { App } from 'vue'
import { releaseHeldNotices } from '@/core/notices/notify'

interface QuasarPlugin {
  install(kit: { $q: QVueGlobals; parentApp: App }): void
  __installed?: boolean
}

/** Notices, the loading bar and dialogs are small apps of their own, which a page that waits to be seen gets afterwards. */
export function installNotices(app: App): void {
  for (const plugin of [Notify, LoadingBar, Dialog] as unknown as QuasarPlugin[]) {
    plugin.install({ $q: app.config.globalProperties.$q, parentApp: app })
    plugin.__installed = true
  }
  releaseHeldNotices()
}
